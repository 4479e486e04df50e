using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>A player on the home screen who buys and collects.</summary>
public abstract class MarketTest : HomeScreenTest
{
    /// <summary>The stand-in advert takes a second, and its reward a moment more.</summary>
    protected const double AdvertSeconds = 1.6;

    /// <summary>What the store holds, whatever the bar shows.</summary>
    protected static long Owned(int itemId) => MockDb.getPlayerItem(ItemCategoryConf.Item, itemId)?.count ?? 0;

    protected static PayItemConf Offer(int payItemId) => PayItemConfTable.Instance.Dict[payItemId];

    /// <summary>How many pieces the offer gives besides diamonds.</summary>
    protected static int GoodsIn(int payItemId) => StringUtils.ToInt32(PayUtil.FirstCount(Offer(payItemId).DirectRewards));

    protected void Own(int itemId, long count)
    {
        var more = count - Owned(itemId);
        if (more > 0) Grant(itemId, more);
        else if (more < 0) Spend(itemId, -more);
        Game.Advance(.3);
    }

    protected void Open(string button) => Game.Tap(button).Advance(.6);

    /// <summary>Two taps on one spot. The local server answers after 0.2 s.</summary>
    protected void DoubleTap(string button, double secondsApart = .3)
    {
        var place = Game.PlaceOf(button);
        Game.Tap(button).Advance(secondsApart).World.Input.PressPointer(place);
        Game.Step().Release().Advance(1);
    }

    protected void MoveClock(TimeSpan by)
    {
        Game.World.Platform.StartedAt += by;
        Game.Advance(.4);
    }

    protected void ComeBack(TimeSpan later = default) => Game.Restart(later).WaitUntilHome().Advance(1);

    /// <summary>Comes home at a stage of which all has been announced.</summary>
    protected void Arrive(int stage)
    {
        Reach(stage);
        MockDb.ChangePlayer(player => player.OpenedFunctions = [.. NewFunctionOpenConfTable.Instance.Dict.Keys]);
        ComeHome();
    }

    protected bool IsGrey(string button) => UiUtil.IsImageGray(Game.Find<Button>(button).TargetImage);
}
