using Xunit.Abstractions;

namespace Pip.Tests;

public sealed class MonkeyTests(ITestOutputHelper output)
{
    const int RoundMinutes = 5;
    const long HeapSlackBytes = 512 << 10;

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void An_hour_of_wild_tapping_brings_no_error_and_nothing_piles_up(int seed, bool isDeveloper)
    {
        using var game = HeadlessGame.AtHome(
            platform: folder => new Platform(folder) { Arguments = isDeveloper ? [AppSetting.DeveloperArgument] : [] });
        HoldEveryAsset(game);
        // The battlefield is built for the first run, and stays.
        new RunPlayer(game.BeginGuide()).PlayToEnd();
        var monkey = new Monkey(game, seed);
        // There are many screens, and the first use of each leaves something behind for good.
        monkey.Play(5 * RoundMinutes);
        var objects = monkey.GoHome();

        List<long> heaps = [];
        for (var minute = 0; minute < 60; minute += RoundMinutes)
        {
            monkey.Play(RoundMinutes);
            Assert.Equal(objects, monkey.GoHome());
            heaps.Add(Census.HeapBytes(game));
        }

        // Buffers and the log's queue come and go; a leak raises the floor under them.
        output.WriteLine($"{monkey.Gestures} gestures; KB after each round: {string.Join(", ", heaps.Select(bytes => bytes >> 10))}");
        Assert.InRange(heaps[^4..].Min() - heaps[..4].Min(), long.MinValue, HeapSlackBytes);
        Assert.Superset(new HashSet<string> { nameof(UIGameSetting), nameof(UIPlayerProfile), nameof(UIAnnouncement) }, monkey.PanelsSeen);
        Assert.Equal(isDeveloper, monkey.PanelsSeen.Contains(nameof(UIGmTool)));
    }

    // What is loaded for the first time stays, and would look like a leak.
    static void HoldEveryAsset(HeadlessGame game)
    {
        var map = AssetLoader.LoadAsync(AssetManagerHelper.AssetBundleLoadMapFileName)!;
        game.WaitUntil(() => map.IsCompleted);
        var lines = AssetManager.convertToLineStringList(((TextAsset)map.Asset!).Text);
        var loaders = lines.ConvertAll(line => AssetLoader.LoadAsync(line.Split(',')[0])!);
        game.WaitUntil(() => loaders.TrueForAll(loader => loader.IsCompleted));
    }
}
