using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>The handbook, the item catalogue, help, and the screens that show a lineup.</summary>
sealed class BookSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        Sample.Of<UIGuideItems>("new"),
        Sample.Of<UIGuideItems>("some", _ => Collect(claimed: [101, 102, 104, 105, 106, 110, 113], waiting: [103, 107, 111])),
        Sample.Of<UIGuideItems>("top", _ => Collect(claimed: BackpackItemConfTable.Instance.Dict.Keys, waiting: [])),
        Catalogue("all"),
        Catalogue("boots", "ButtonItemTypeXueZi"),
        Catalogue("fire", "ButtonItemTypeFire", "ToggleOnlyShopItem"),
        Catalogue("nothing", "ButtonItemTypeFire", "ButtonItemTypeIce"),
        Help("rules", UIBackPackHelp.MenuWanFa),
        Help("attributes", UIBackPackHelp.MenuProps),
        Help("lineups", UIBackPackHelp.MenuLiuPai),
        Help("items", UIBackPackHelp.MenuTuJian),
        Sample.Of<UIBackPackHelp>("run", game => game.StartRun().GiveItem(122, 6)) with { Leave = [], OpensAgain = false },
        Sample.Of<UILineupEditor>() with { Leave = [] },
    ];

    static Sample Help(string state, int menu) => new($"UIBackPackHelp.{state}", game =>
    {
        UIManager.OpenUIAsync<UIBackPackHelp>();
        game.WaitFor<UIBackPackHelp>().ShowSelectedMenu(menu);
    });

    static Sample Catalogue(string state, params string[] filters) => new($"PanelTrainGo.{state}", game =>
    {
        game.Tap("ButtonMenuTrain").Step();
        foreach (var filter in filters) game.Tap(filter);
        if (filters.Length > 0) game.Tap("ButtonFilterRefresh");
    })
    {
        Leave = ["ButtonMenuHome"],
    };

    static void Collect(IEnumerable<int> claimed, int[] waiting) => MockDb.ChangePlayer(player =>
    {
        foreach (var itemId in claimed) player.SetGuideItemState(itemId, BackpackItemGuideState.Claimed);
        foreach (var itemId in waiting) player.OnUnlockGuideItem(itemId);
    });
}
