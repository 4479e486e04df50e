using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>A new player on the home screen, over which items and rewards are shown.</summary>
public abstract class ItemPanelTest() : GameTest(HeadlessGame.AtHome())
{
    protected const int Sword = 101;
    protected const int Boomerang = 110;
    protected const int Axe = 134;

    protected static PlayersBean Player => MockDb.GetPlayersBean();

    protected static BackpackItemConf Row(int itemId) => BackpackItemConfTable.Instance.Dict[itemId];

    protected static void Give(int category, int code, long count) =>
        MockItemDataService.Instance.Give(LogAction.BagEvent, "test", new RewardItem(category, code, count));

    /// <summary>Waits until the panel is there and at rest.</summary>
    protected T Settled<T>() where T : UIPanelLogic
    {
        Game.WaitFor<T>();
        return Game.Advance(2).Find<T>();
    }

    protected UIBackPackItemDescription Describe(int itemId)
    {
        UiUtil.ShowUIBackPackItemDescription(itemId);
        return Settled<UIBackPackItemDescription>();
    }

    protected void SpeakIn(string locale)
    {
        var loading = UIManager.Instance.StartTask(LanguageTextLoader.Instance.InitLanguageLocaleAllRes(locale));
        Game.WaitUntil(() => loading.IsDone);
    }

    protected static void AssertWithin(Transform outer, Transform inner)
    {
        var (room, box) = (outer.Rect.Grown(.5f), inner.BoundsIn(outer));
        Assert.True(room.Contains(box.Min) && room.Contains(box.Max), $"{inner.Name} at {box} sticks out of {outer.Name}");
    }
}
