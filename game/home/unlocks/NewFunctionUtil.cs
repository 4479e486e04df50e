using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Which functions are open to the player, and which is announced next. Nothing here is cached.</summary>
public static class NewFunctionUtil
{
    /// <summary>A key without a row is open; before the table has loaded, nothing is.</summary>
    public static bool IsFunctionOpenEnable(string functionKey) => NewFunctionOpenConfTable.IsLoaded
        && (NewFunctionOpenConfTable.Instance.GetRecord(functionKey) is not { } row || IsMatchCondition(row));

    /// <summary>Whether the player has come far enough, and neither bought nor found what ends the function.</summary>
    public static bool IsMatchCondition(NewFunctionOpenConf row) =>
        PlayerDataService.GetCurrentMainStageLevel() >= row.MainStageCode
        && !Array.Exists(row.NotBuyPayItems, static payItem => PlayerDataService.GetBoughtCountTotal(payItem) > 0 || HasItemOf(payItem));

    /// <summary>Announces the earliest function that the player hasn't been told of or, if there is none, opens an offer.</summary>
    public static void AutoPopNewFunctionUIOrPayGiftPackage()
    {
        var player = MockDb.GetPlayersBean();
        var open = NewFunctionOpenConfTable.Instance.List.Where(row => row.AutoTrigger == 1 && IsMatchCondition(row)).ToList();
        var unannounced = open.Where(row => row.FunctionOpenUIName == "" && !IsKnown(row.FunctionKey, player));
        var chosen = unannounced.MinBy(row => row.MainStageCode) ?? TakeOffer(open, player);
        if (chosen != null) UINewFunctionOpenHint.ShowUI(chosen.FunctionKey);
    }

    /// <summary>Whether the player has been told of it, or has found it by himself.</summary>
    static bool IsKnown(string functionKey, PlayersBean player) => player.HasFunctionOpened(functionKey) || functionKey switch
    {
        NewFunctionOpenConf.f_card => !player.IsFirstTimeToLotteryCard(),
        NewFunctionOpenConf.f_initweapon => player.AbleToUseInitItems.Count > 0,
        _ => false,
    };

    /// <summary>An offer of this very stage, else one that suits the last battle, else any. It uses the battle's result up.</summary>
    static NewFunctionOpenConf? TakeOffer(List<NewFunctionOpenConf> open, PlayersBean player)
    {
        var level = PlayerDataService.GetCurrentMainStageLevel();
        var result = BWar.LastBattleResultTypeForFunctionOpenCheck;
        BWar.LastBattleResultTypeForFunctionOpenCheck = BWar.NoBattleResult;

        var offers = open.FindAll(row => row.FunctionOpenUIName != "" && IsDue(row));
        return offers.Find(row => row.MainStageCode == level)
            ?? AnyOf(offers.FindAll(row => result == BWar.NoBattleResult || row.BattleResultType == result))
            ?? AnyOf(offers.FindAll(row => row.FunctionKey != NewFunctionOpenConf.f_shop_libao_no_forced_ads1package));

        // Whether he likes the trip, nobody wants to be asked on the way home from a defeat.
        bool IsDue(NewFunctionOpenConf row) =>
            (row.FunctionPopUI != 1 || (row.MainStageCode == level && !player.HasFunctionOpened(row.FunctionKey)))
            && (row.FunctionKey != NewFunctionOpenConf.f_game_review || result != BWar.BattleLost);
    }

    static bool HasItemOf(int payItem) => PayItemConfTable.Instance.GetRecord(payItem) is { UnLockBackpackItem: not "" and var item }
        && MockDb.GetPlayersBean().NewItem(item) == null;

    static NewFunctionOpenConf? AnyOf(List<NewFunctionOpenConf> rows) => rows.Count == 0 ? null : Chance.ForLooks.OneOf(rows);
}
