using Pip.Engine;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>The content program: makes all assets, checks them and packs them. The build runs it.</summary>
static class Program
{
    /// <summary>A slip in what reads or checks the rows is a fault in each of thousands.</summary>
    const int MostTold = 40;

    static int Main(string[] args)
    {
        if (args is not [var contentFolder, var outputFolder, var platform])
        {
            Console.Error.WriteLine("usage: Pip.Content <content folder> <output folder> <Windows or MacOS>");
            return 2;
        }

        List<string> faults;
        try
        {
            faults = Pack(new ContentFolder(contentFolder), outputFolder, platform);
        }
        catch (Exception failure) when (CausesOf(failure).All(cause => cause is ContentException))
        {
            faults = [.. CausesOf(failure).Select(cause => cause.Message).Distinct()];
        }
        foreach (var fault in faults.Take(MostTold)) Console.Error.WriteLine($"content : error : {fault}");
        if (faults.Count > MostTold) Console.Error.WriteLine($"content : error : and {faults.Count - MostTold} more");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// Returns the faults of the tables if they have any, else those of the templates' form, and else those of all that is made:
    /// each of the first would bring on many of the next.
    /// </summary>
    internal static List<string> Pack(ContentFolder content, string outputFolder, string platform)
    {
        var checks = Subclasses.Of<ContentCheck>();
        var tables = new AssetSet(content.WrittenTables());
        List<string> faults = [.. checks.Where(check => check.ReadsOnlyTables).SelectMany(check => check.FindFaults(tables))];
        if (faults.Count > 0) return faults;

        var cache = new MakerCache(content, Path.Combine(outputFolder, "made"));
        var made = Subclasses.Of<AssetMaker>().AsParallel().SelectMany(cache.AssetsOf).ToList();

        ComponentType.Register(typeof(Boot).Assembly);
        var assets = new AssetSet(TemplateCompiler.Compile(made, faults));
        if (faults.Count > 0) return faults;
        var trial = new TrialLoad(assets, faults);
        trial.LoadAll();
        faults.AddRange(checks.Where(check => !check.ReadsOnlyTables && !check.IsOfForm).SelectMany(check => check.FindFaults(assets)));
        if (faults.Count > 0) return faults;
        foreach (var fault in checks.Where(check => check.IsOfForm).SelectMany(check => check.FindFaults(assets)))
            Console.Error.WriteLine($"content : warning FORM: {fault}");

        var bundleFolder = Path.Combine(outputFolder, "data", "Bundles", platform);
        BundleWriter.Write(SheetPacker.Pack(assets, cache), StartBundle.CopiesOf(assets, trial.References), trial.References, bundleFolder);
        return faults;
    }

    // Makers run side by side, and several may stumble over one wrong line.
    static IEnumerable<Exception> CausesOf(Exception failure) =>
        failure is AggregateException several ? several.InnerExceptions.SelectMany(CausesOf)
        : failure is not ContentException && failure.InnerException is { } inner ? CausesOf(inner)
        : [failure];
}
