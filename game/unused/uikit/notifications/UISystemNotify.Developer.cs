/*
 * Lets a developer set off the notifications by hand: hints, a banner line, flying gains and a
 * change of items. The three grants go through Grant, which gives nothing unless the developer
 * setting is on. The other tests run without that check, as they only show something.
 */
namespace Zolm.Logic.Ui;

public sealed partial class UISystemNotify
{
    public SceneObject? testFlyToGo;
    public int testScreenBeginFlyRange = GainFlights.UsualScatter;

    public int testFlyIconItemId = ItemConf.Money;
    /// <summary>
    /// It is 0 until it is set, and goes to the effect as it is.
    /// </summary>
    public int testFlyCount;

    public void TestShowHintShort() => ShowHintInfoWhite(SystemPopHintMsgManagerCtrl.ShortSample);

    public void TestShowHintLong() => ShowHintInfoWhite(SystemPopHintMsgManagerCtrl.LongSample);

    public void TestPaoMaDeng() => ShowPaoMaDeng(
        "<color=#FFFFFF>Pip</color> enters the hall of fame of <color=#8FD8FF>stage 3</color> in <color=#FFD84A>first place</color>!");

    public void TestAddCoin() => Grant(ItemConf.Coin, 1000);

    public void TestAddDiamond() => Grant(ItemConf.Money, 100);

    public void TestAddSoulStone() => Grant(ItemConf.SoulStone, 40);

    public void TestFlyIcon()
    {
        // Where testFlyToGo yields no object, the icons fly to this object's own position.
        var target = (testFlyToGo.OrNull() ?? SceneObject).Transform.Position;
        ShowIconFlyEffect(null, null, testFlyIconItemId, testFlyCount, ItemGotFlyBeginPos, target, testScreenBeginFlyRange);
        ShowResGotNumFlyEffect(12, ItemGotFlyBeginPos, GainFlights.NumberDelay, 0, GainFlights.NumberRise);
    }

    /// <summary>Announces a hero that nobody has gained.</summary>
    public void TestItemSubEffect() =>
        EventManager.FireEvent(ZolmEvent.ItemTimesChanged, new List<ItemTimesChangedEvent> { new(3, ItemCategoryConf.Hero, 1102, 0, 1) });

    static void Grant(int itemId, long count)
    {
        if (AppSetting.IsEnableDevGmDebug()) Purse.Give(itemId, count, LogAction.Gm, "");
    }
}
