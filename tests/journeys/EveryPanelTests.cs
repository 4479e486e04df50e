using System.Text.RegularExpressions;

namespace Pip.Tests;

/// <summary>Takes every panel class of the game, so a new one is tested from the day it is written.</summary>
public sealed class EveryPanelTests
{
    // These come with the launch and stay; the player closes none of them.
    static readonly string[] Fixtures = [nameof(UIGameEnter), nameof(UICommon), nameof(UISystemNotify), nameof(UIGameHome)];

    public static TheoryData<string> Panels => [.. typeof(Boot).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(UIPanelLogic)) && !type.IsAbstract).Select(type => type.Name).Except(Fixtures)];

    [Theory]
    [MemberData(nameof(Panels))]
    public void Opened_and_closed_a_hundred_times_it_leaves_nothing_behind(string panel)
    {
        using var game = AtHome(LanguageTextManager.LOCALE_ZH_CN);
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
                visited.Add(new WeakReference(Open(game, panel).GetComponent<UIPanelLogic>()));
                game.Step(i % 10);
                UIManager.CloseUI(panel);
                Assert.False(game.Step().IsShown(panel));
            }
            game.Advance(5);
            return visited;
        }
    }

    [Theory]
    [MemberData(nameof(Panels))]
    public void In_English_it_shows_no_Chinese_no_key_and_no_gap_for_an_argument(string panel)
    {
        using var game = AtHome(LanguageTextManager.LOCALE_EN);
        Open(game, panel);
        Assert.NotEmpty(game.Advance(2).Texts(panel));
        Assert.DoesNotContain(game.Texts(), text => Regex.IsMatch(text, @"\p{IsCJKUnifiedIdeographs}|[a-z]_[a-z]|\{\d"));
    }

    static HeadlessGame AtHome(string locale) => HeadlessGame.AtHome(
        _ => LanguageSetting.SetLanguageLocale(locale), folder => new Platform(folder) { Arguments = [AppSetting.DeveloperArgument] });

    static SceneObject Open(HeadlessGame game, string panel)
    {
        PanelSubjects.Open(panel);
        return game.WaitUntil(() => game.IsShown(panel)).Find(panel);
    }
}
