using Zolm.Logic;

namespace Pip.Host;

/// <summary>
/// Reads all that ships, and copies every template. Much is found only by its name, so nothing but a trial tells whether the published
/// program still has it.
/// </summary>
static class ContentTrial
{
    public static void Run(HostOptions options)
    {
        using var world = new World(new Platform(options.DataFolder));
        var faults = 0;
        EngineLog.Written += entry =>
        {
            if (!entry.IsError) return;
            faults++;
            Console.Error.WriteLine(entry.Message);
        };
        ComponentType.Register(typeof(Boot).Assembly);

        var files = Directory.GetFiles(world.Platform.ShippedBundles, "*.assetbundle");
        var bundles = Array.ConvertAll(files, file => Bundle.Open(file) ?? throw Damaged(file));
        var asleep = new SceneObject("Trial");
        asleep.SetActive(false);
        foreach (var bundle in bundles)
            foreach (var asset in bundle.AssetNames)
                if (bundle.Load(asset) is SceneObject template) template.CopyTo(asleep.Transform).DestroyNow();

        if (faults > 0) throw new HostException($"{faults} of the assets can't be used. Please install the game again.");
        Console.WriteLine($"{bundles.Sum(bundle => bundle.AssetNames.Count)} assets can be used.");
    }

    static HostException Damaged(string file) => new($"{file} is damaged. Please install the game again.");
}
