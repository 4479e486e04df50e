using System.Text;

namespace Pip.Tests;

/// <summary>A bare world without the game, for tests of the engine.</summary>
public abstract class EngineTest : IDisposable
{
    protected const float Frame = 1 / 60f;

    protected EngineTest()
    {
        World = NewWorld();
    }

    protected string Folder { get; } = Directory.CreateTempSubdirectory("pip").FullName;
    protected World World { get; private set; }
    protected List<LogEntry> Log { get; } = [];

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected virtual Platform NewPlatform() => new(Folder);

    protected void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) World.Step(1 / 60d);
    }

    protected void Restart(Action? whileOff = null)
    {
        World.Dispose();
        whileOff?.Invoke();
        World = NewWorld();
    }

    World NewWorld()
    {
        var world = new World(NewPlatform());
        EngineLog.WrittenOnMainThread += Log.Add;
        return world;
    }

    /// <summary>Reads a written template as strictly as the build does.</summary>
    protected static SceneObject Template(string xml, string pieces = "")
    {
        var expander = new TemplateExpander(new Dictionary<string, string> { ["Gold"] = "#FFC93C" });
        expander.Learn(TemplateExpander.Parse($"<Pieces>{pieces}</Pieces>", "pieces.xml"));
        var expanded = expander.Expand(TemplateExpander.Parse(xml, "test.xml"));
        return TemplateReader.Read(Encoding.UTF8.GetBytes(expanded.ToString()), "test", new StrictSource());
    }

    sealed class StrictSource : AssetSource
    {
        public override IReadOnlySet<string> TextKeys { get; } = new HashSet<string> { "known_text" };

        public override byte[]? BytesOf(string path) => null;

        public override void ReportFault(string fault) => throw new InvalidDataException(fault);
    }
}
