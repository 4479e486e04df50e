/*
 * Checks how changed item counts reach the player: gains fly to a currency bar as icons and are
 * reported on landing, while losses are reported at once. Change takes each item with its count
 * before and after. The constructor listens for RefreshItemDisplayValue and collects the reports,
 * which the tests compare with what they passed in. AddBar registers a Bar, a stub that only knows
 * its place and whether it is shown.
 */
namespace Pip.Tests;

public sealed class FlyingGainTests : ScreenKitTest
{
    readonly List<(int Item, long Change, long Count)> reported = [];

    /// <summary>
    /// Unboxing needs the exact type, so the event has to carry the item as an int and both amounts
    /// as longs, or the cast throws.
    /// </summary>
    public FlyingGainTests() => EventManager.AddListener(
        ZolmEvent.RefreshItemDisplayValue, data => reported.Add(((int)data.Param3!, (long)data.Param4!, (long)data.Param5!)));

    List<AnimationUIFlyIconEffectCtrl> Icons => Game.FindAll<AnimationUIFlyIconEffectCtrl>();

    [Theory]
    [InlineData(1)]
    [InlineData(.4f)]
    public void Gains_fly_to_the_bar_which_hears_of_them_when_the_first_icon_lands(float windowScale)
    {
        Screen.FitInto(Screen.CanvasSize * windowScale);
        var bar = AddBar(UISystemNotify.ItemGotFlyBeginPos + new Vector3(0, 10, 0));
        // The coins gain 5,000,000,010 - 10 = 5,000,000,000, more than an int holds. The ticket's
        // gain brings neither a number nor a report.
        Change((ItemConf.Coin, 10, 5_000_000_010), (ItemConf.SoulStone, 0, 3), (ItemConf.LotteryTicket, 0, 1));
        Assert.Equal(8, Icons.Count);

        Game.Advance(.95);
        Assert.Empty(reported);
        Assert.Equal(["5000000000", "3"], Game.Texts("Numbers"));
        Assert.Equal(["coins", "soul"], Game.FindAll("Numbers/ImageIcon").Select(icon => icon.GetComponent<Image>()!.Sprite!.Name));
        Game.Advance(.5);
        Assert.Equal([(ItemConf.Coin, 5_000_000_000, 5_000_000_010), (ItemConf.SoulStone, 3, 3)], reported);
        Assert.All(Icons, icon => Assert.True(Vector3.Distance(bar.Place, icon.Transform.Position) < .001f));
    }

    [Fact]
    public void The_last_shown_bar_gets_the_icons_or_else_the_first_one_and_without_any_nothing_flies()
    {
        Change((ItemConf.Coin, 0, 1));
        Assert.Empty(Icons);

        var (first, second) = (AddBar(Vector3.UnitX), AddBar(Vector3.UnitY));
        // While both bars are shown the second gets the icons, as it was added last. The loop then
        // hides both, and the first takes them in the next round.
        foreach (var expected in (Bar[])[second, first])
        {
            Change((ItemConf.Coin, 0, 1));
            Game.Advance(1);
            Assert.True(Vector3.Distance(expected.Place, Icons[^1].Transform.Position) < .001f);
            first.IsShown = second.IsShown = false;
        }
    }

    [Fact]
    public void Losses_are_reported_at_once_and_only_those_of_no_bar_are_named()
    {
        // A loss is the count after less the count before, so coins give 4 - 10 = -6. Money stays
        // at 5 and is not reported.
        Change((ItemConf.Coin, 10, 4), (777, 1, 0), (ItemConf.Money, 5, 5));
        Assert.Null(Hint);
        Change((ItemConf.LotteryTicket, 3, 1));
        Assert.Equal("Raffle ticket -2", Hint);
        Assert.Equal([(ItemConf.Coin, -6, 4), (777, -1, 0), (ItemConf.LotteryTicket, -2, 1)], reported);

        Change((ItemConf.CoinDoubleFlag, 0, 1), (ItemConf.LotteryTicket, 1, 0));
        Assert.Contains("every run", Hint);
    }

    [Fact]
    public void Numbers_keep_clear_of_each_other_from_the_start_and_of_the_top_of_the_screen()
    {
        foreach (var height in (float[])[0, .2f, 8, 8]) Layer.ShowResGotNumFlyEffect(12, new Vector3(0, height, 0), 0, 0, 300);
        var early = Heights(Game.Step());
        Assert.Equal(108, early[1] - early[0]);
        // Positions are in hundredths here, and each number rises by 300. The second asked for 20
        // but started at 108 to clear the first, so it ends at 408. The third would reach 800 +
        // 300 = 1100 but stops at 860, and the fourth keeps 108 below it, at 752.
        Assert.Equal([300, 408, 860, 752], Heights(Game.Advance(1)));

        static List<float> Heights(HeadlessGame game) =>
            game.FindAll("Numbers/TextNum").ConvertAll(number => MathF.Round(number.Transform.Position.Y * 100));
    }

    [Fact]
    public void A_thousand_gains_and_hints_leave_nothing_behind()
    {
        // Inactive objects count as well, so icons that were merely hidden would be noticed.
        int Objects() => Layer.GetComponentsInChildren<Transform>(includeInactive: true).Count;
        var before = Objects();
        AddBar(new Vector3(-4, 9, 0));
        for (var count = 0; count < 1000; count++)
        {
            Change((ItemConf.Coin, count, count + 1), (ItemConf.LotteryTicket, 1, 0));
            Game.Step(2);
        }
        Game.Advance(5);
        Assert.Equal(before, Objects());
        // One reference kept for each gain would add up to a thousand.
        Assert.Equal(2, AssetLoader.LoadAsync(UiUtil.IconPathOf(101, ItemConf.Coin))!.RefCount);
    }

    static Bar AddBar(Vector3 place)
    {
        var bar = new Bar(place);
        UISystemNotify.AddGameResCtrl(bar);
        return bar;
    }

    sealed class Bar(Vector3 place) : ICurrencyBar
    {
        public Vector3 Place => place;

        public bool IsShown { get; set; } = true;

        /// <summary>
        /// A hidden bar still accepts icons when ignoreActive is set, which is how the first bar
        /// can serve when none is shown.
        /// </summary>
        public bool IsItemIdAbleToFlyIn(int itemId, bool ignoreActive) => IsShown || ignoreActive;

        public Vector3 GetItemIdAbleToFlyInToPos(int itemId) => place;
    }
}
