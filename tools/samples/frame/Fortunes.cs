using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>Puts the player of a sample or a test into some state, without playing up to it.</summary>
public static class Fortunes
{
    const int StartFrames = 10;

    /// <summary>Adds so much of a currency, and lets the screens hear of it.</summary>
    public static HeadlessGame Give(this HeadlessGame game, int itemCode, int amount)
    {
        MockItemDataService.Instance.addItem(
            ItemCategoryConf.Item, itemCode, amount, LogAction.Init, "sample", push: true, saveToDbDisk: true);
        return game;
    }

    /// <summary>The player has come to a stage, and what opened before it has been announced.</summary>
    public static HeadlessGame ReachStage(this HeadlessGame game, int stage)
    {
        MockBackpackService.backpackService.SetStageToStageIdForGmTool(stage);
        foreach (var row in NewFunctionOpenConfTable.Instance.List.Where(row => row.MainStageCode < stage))
            MockDb.GetPlayersBean().AddOpenedFunction(row.FunctionKey);
        UIManager.OpenUIAsync<UIGameHome>();
        return game.Step(StartFrames);
    }
}
