namespace Pip.Tools;

/// <summary>A new game in which a monkey plays round after round, and is counted in between. An error fails it when it ends.</summary>
public sealed class MonkeySoak : IDisposable
{
    public const int RoundMinutes = 5;

    /// <summary>What the heap may rise by without a leak.</summary>
    public const long HeapSlackBytes = 512 << 10;

    public MonkeySoak(int seed, bool isDeveloper)
    {
        Game = HeadlessGame.AtHome(
            platform: folder => new Platform(folder) { Arguments = isDeveloper ? [AppSetting.DeveloperArgument] : [] });
        Monkey = new Monkey(Game, seed);
    }

    public HeadlessGame Game { get; }

    public Monkey Monkey { get; }

    /// <summary>The heap's bytes after each round.</summary>
    public List<long> Heaps { get; } = [];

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
        Heaps.Add(Census.HeapBytes(Game.Advance(1)));
        return objects;
    }

    /// <summary>From the first third of the rounds to the last. Buffers come and go; a leak raises the floor under them.</summary>
    public long HeapRise() => Heaps.TakeLast(Heaps.Count / 3).Min() - Heaps.Take(Heaps.Count / 3).Min();

    public void Dispose() => Game.Dispose();

    void HoldEveryAsset()
    {
        var map = AssetLoader.LoadAsync(AssetManagerHelper.AssetBundleLoadMapFileName)!;
        Game.WaitUntil(() => map.IsCompleted);
        var lines = AssetManager.convertToLineStringList(((TextAsset)map.Asset!).Text);
        var loaders = lines.ConvertAll(line => AssetLoader.LoadAsync(line.Split(',')[0])!);
        Game.WaitUntil(() => loaders.TrueForAll(loader => loader.IsCompleted));
    }
}
