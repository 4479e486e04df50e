using System.Text.RegularExpressions;

namespace Pip.Tests;

/// <summary>Takes every sample of every feature, in both languages.</summary>
public sealed class EverySampleTests
{
    static readonly string[] Locales = [LanguageTextManager.LOCALE_ZH_CN, LanguageTextManager.LOCALE_EN];

    public static IEnumerable<object[]> Samples =>
        SampleSet.All.SelectMany(sample => Locales.Select(locale => (object[])[sample.Name, locale]));

    [Theory]
    [MemberData(nameof(Samples))]
    public void It_can_be_read_pressed_and_left(string name, string locale)
    {
        var sample = Assert.Single(SampleSet.All, sample => sample.Name == name);
        using var game = sample.Start(locale);
        var shown = sample.Show(game);
        var faults = LookCheck.FaultsOf(game.Advance(sample.Seconds), shown);
        Assert.True(faults is [], string.Join('\n', faults));

        var keyOrGap = @"[a-z]_[a-z]|\{\d";
        var wrong = locale == LanguageTextManager.LOCALE_EN ? keyOrGap + @"|\p{IsCJKUnifiedIdeographs}" : keyOrGap;
        Assert.DoesNotContain(game.Texts(), text => Regex.IsMatch(Regex.Replace(text, "<picture=.*?>", ""), wrong));

        if (sample.Leave is []) return;
        foreach (var path in sample.Leave) game.WaitUntil(() => game.CanTap(path), what: path).Tap(path).Advance(1);
        game.WaitUntil(() => !game.IsShown(sample.Shown) && game.IsShown<UIGameHome>(), what: "the home screen");
    }

    [Theory]
    [InlineData("""<Label Name="A" Text="One" Size="200 50"/><Label Name="B" Text="Two" At="20 10" Size="200 50"/>""", "overlaps")]
    [InlineData("""<Label Name="A" Text="Far too many words for it" Size="100 50"/>""", "too small")]
    [InlineData("""<Label Name="A" Text="Over the edge" At="520 0" Size="400 50"/>""", "cut off")]
    [InlineData("""<Label Name="A" Text="It is over now" Size="330 200" FontSize="60" Wrap="true" Face="Plain"/>""", "badly broken")]
    [InlineData("""<Label Name="A" Text="一二三四五六七八九十" Size="330 300" FontSize="40" Wrap="true" Alignment="Left"/>""", "badly broken")]
    [InlineData("""<Image Sprite="kit/paper.png" Size="200"><Label Text="Overhang" Size="180" Color="#000000"/></Image>""", "runs over")]
    [InlineData("""<Label Name="A" Text="Grey" Size="400 50" Color="#606060"/>""", "too pale")]
    [InlineData("""<Label Name="A" Text="A &lt;color=#606060&gt;grey&lt;/color&gt; word" Size="400 50"/>""", "too pale")]
    [InlineData("""<Label Name="A" Size="99"><FontMultiColor target="."/></Label>""", "A is left empty")]
    [InlineData("""<HorizontalLayout Size="99"><Image Size="99"/><Image Name="B" Size="99"/></HorizontalLayout>""", "B sticks out")]
    [InlineData("""<Button Name="A" Size="100"/><Button Name="B" Size="300"/>""", "A can't be pressed")]
    public void The_check_finds_what_spoils_a_screen(string parts, string fault)
    {
        using var game = HeadlessGame.AtHome();
        var screen = $"""<Image Margin="0" Color="#000000">{parts}</Image>""";
        Assert.Contains(fault, Assert.Single(LookCheck.FaultsOf(game, game.Show(screen))));
    }
}
