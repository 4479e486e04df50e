namespace Pip.Tests;

/// <summary>Takes every panel class of the game, so a new one is tested from the day it is written.</summary>
public sealed class EveryPanelTests
{
    // These come with the launch and stay; the player closes none of them.
    static readonly string[] Fixtures =
        [nameof(UIGameEnter), nameof(UICommon), nameof(UISystemNotify), nameof(UIGameHome), nameof(UIGuide)];

    public static TheoryData<string> Panels => [.. PanelNames.Where(panel => SampleOf(panel) != null)];

    static IEnumerable<string> PanelNames => typeof(Boot).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(UIPanelLogic)) && !type.IsAbstract).Select(type => type.Name).Except(Fixtures);

    [Fact]
    public void Each_has_a_sample() => Assert.Empty(PanelNames.Except(SampleSet.All.Select(sample => sample.Shown)));

    [Theory]
    [MemberData(nameof(Panels))]
    public void Opened_and_closed_a_hundred_times_it_leaves_nothing_behind(string panel)
    {
        var sample = SampleOf(panel)!;
        using var game = sample.Start(LanguageTextManager.LOCALE_ZH_CN);
        Visit(1);
        var (objects, instances) = (Census.Objects(game), Visit(100));
        Assert.Equal(objects, Census.Objects(game));

        // A listener, a handler or a timer that was left would hold its panel.
        GC.Collect();
        Assert.True(instances.Count(instance => instance.IsAlive) <= 1, "closed panels are still held");

        List<WeakReference> Visit(int times)
        {
            List<WeakReference> visited = [];
            for (var i = 0; i < times; i++)
            {
                visited.Add(new WeakReference(sample.Show(game).GetComponent<UIPanelLogic>()));
                game.Step(i % 10);
                UIManager.CloseUI(panel);
                Assert.False(game.Step().IsShown(panel));
            }
            game.Advance(5);
            return visited;
        }
    }

    static Sample? SampleOf(string panel) => SampleSet.All.FirstOrDefault(sample => sample.Shown == panel && sample.OpensAgain);
}
