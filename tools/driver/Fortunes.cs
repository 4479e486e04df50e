using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>Puts the player of a sample or a test into some state, without playing up to it.</summary>
public static class Fortunes
{
    const int StartFrames = 10;

    /// <summary>Adds so much of a currency, and lets the screens hear of it.</summary>
    public static HeadlessGame Give(this HeadlessGame game, int itemCode, int amount)
    {
        Purse.Give(itemCode, amount, LogAction.Init, "sample");
        return game;
    }

    public static HeadlessGame SpendAllDiamonds(this HeadlessGame game)
    {
        Purse.Pay(ItemConf.Money, Purse.Diamonds);
        return game;
    }

    /// <summary>The player has a hero in that state, and no window announces it.</summary>
    public static HeadlessGame GiveHero(this HeadlessGame game, int heroCode, int copies, int level = 0, int stars = 0)
    {
        var items = MockItemDataService.Instance;
        var hero = items.Grant([new(ItemCategoryConf.Hero, heroCode, 1)], LogAction.Init, "sample", push: false)![0];
        (hero.count, hero.normalLevel, hero.starLevel) = (copies, level, stars);
        MockDb.SaveItemsToDbDisk();
        ItemDataService.RequestPlayerWarehouse();
        return game.WaitUntil(() => ItemDataService.Instance.GetItem(hero.id) is { HeroAttrInfo: var known } item
            && (item.TotalCount, known?.GeneralLevel, known?.StarLevel) == (copies, level, stars));
    }

    /// <summary>The player has come to a stage, and what is open there has been announced.</summary>
    public static HeadlessGame ReachStage(this HeadlessGame game, int stage)
    {
        MockBackpackService.backpackService.SetStageToStageIdForGmTool(stage);
        foreach (var row in NewFunctionOpenConfTable.Instance.List.Where(row => row.MainStageCode <= stage))
            MockDb.GetPlayersBean().AddOpenedFunction(row.FunctionKey);
        UIManager.OpenUIAsync<UIGameHome>();
        return game.Step(StartFrames);
    }
}
