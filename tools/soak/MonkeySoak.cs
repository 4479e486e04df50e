using SkiaSharp;

namespace Pip.Tools;

/// <summary>A new game in which a monkey plays round after round, and is counted in between. An error fails it when it ends.</summary>
public sealed class MonkeySoak : IDisposable
{
    public const int RoundMinutes = 5;

    /// <summary>What the heap may rise by without a leak.</summary>
    public const long HeapSlackBytes = 512 << 10;

    /// <summary>Far more than the texts of any one screen take up.</summary>
    public const long MostTextBytes = 16 << 20;

    /// <summary>What a window keeps of pictures, and the sheets, which always stay.</summary>
    public const long MostPictureBytes = 400 << 20;

    const int SecondsBetweenPictures = 5;
    const int SecondsToForget = 40;

    // Every texture is made, but hardly a pixel drawn.
    readonly SceneRenderer renderer = new();
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1, 1));
    float drawnAt;

    public MonkeySoak(int seed, bool isDeveloper)
    {
        Game = HeadlessGame.AtHome(
            platform: folder => new Platform(folder) { Arguments = isDeveloper ? [AppSetting.DeveloperArgument] : [] });
        Monkey = new Monkey(Game, seed);
        Game.FrameEnded += DrawNowAndThen;
        _ = new FairTrade(Game);
    }

    public HeadlessGame Game { get; }

    public Monkey Monkey { get; }

    /// <summary>The heap's bytes after each round.</summary>
    public List<long> Heaps { get; } = [];

    /// <summary>The most that textures held on the home screen after a round.</summary>
    public (long Texts, long Pictures) TextureBytes { get; private set; }

    /// <summary>Brings about what stays after its first use and would look like a leak, and answers the objects then in use.</summary>
    public List<string> WarmUp()
    {
        HoldEveryAsset();

        // The battlefield is built for the first run.
        new RunPlayer(Game.BeginGuide()).PlayToEnd();
        Monkey.Play(5 * RoundMinutes);
        return Monkey.GoHome();
    }

    /// <summary>Plays, goes home and answers the objects then in use.</summary>
    public List<string> PlayRound()
    {
        Monkey.Play(RoundMinutes);
        var objects = Monkey.GoHome();

        // The pages of the home screen weigh as much as a leak would. Those that have been opened go with it.
        UIManager.OpenUIAsync<UIGameHome>();
        Heaps.Add(Census.HeapBytes(Game.Advance(SecondsToForget, framesPerSecond: 10)));
        TextureBytes = (Math.Max(TextureBytes.Texts, renderer.TextBytes), Math.Max(TextureBytes.Pictures, renderer.PictureBytes));
        return objects;
    }

    /// <summary>From the first third of the rounds to the last. Buffers come and go; a leak raises the floor under them.</summary>
    public long HeapRise() => Heaps.TakeLast(Heaps.Count / 3).Min() - Heaps.Take(Heaps.Count / 3).Min();

    public void Dispose()
    {
        renderer.Dispose();
        surface.Dispose();
        Game.Dispose();
    }

    void DrawNowAndThen()
    {
        if (Time.RealTime < drawnAt + SecondsBetweenPictures) return;
        drawnAt = Time.RealTime;
        renderer.Draw(surface, Vector2.Zero);
    }

    void HoldEveryAsset()
    {
        var map = AssetLoader.LoadAsync(AssetManagerHelper.AssetBundleLoadMapFileName)!;
        Game.WaitUntil(() => map.IsCompleted);
        var lines = AssetManager.convertToLineStringList(((TextAsset)map.Asset!).Text);
        var loaders = lines.ConvertAll(line => AssetLoader.LoadAsync(line.Split(',')[0])!);
        Game.WaitUntil(() => loaders.TrueForAll(loader => loader.IsCompleted));
    }
}
