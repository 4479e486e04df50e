namespace Zolm.Logic.Ui;

/// <summary>Which functions of the game are open to the player. Nothing is cached, so every answer follows a pass or a purchase at once.</summary>
public static partial class NewFunctionUtil
{
    /// <summary>A key without a row is open; before the table has loaded, nothing is.</summary>
    public static bool IsFunctionOpenEnable(string functionKey) =>
        NewFunctionOpenConfTable.IsLoaded && (NewFunctionOpenConfTable.Instance.GetRecord(functionKey) is not { } row || IsMatchCondition(row));

    /// <summary>Whether the player has come far enough, and has bought nothing that ends the function.</summary>
    public static bool IsMatchCondition(NewFunctionOpenConf row) =>
        PlayerDataService.GetCurrentMainStageLevel() >= row.MainStageCode
        && !Array.Exists(row.NotBuyPayItems, static payItem => PlayerDataService.GetBoughtCountTotal(payItem) > 0);
}
