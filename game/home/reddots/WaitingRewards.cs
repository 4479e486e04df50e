using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Where there is something to claim or to buy. These are asked every frame, and allocate nothing.</summary>
static class WaitingRewards
{
    static PlayersBean Player => MockDb.GetPlayersBean();

    /// <summary>Whether today is still one of the days on which the sign-in is offered.</summary>
    public static bool IsSignInWeek()
    {
        // Asking for the day would begin the week, too, but without saving that.
        PlayerDataService.InitSignInData();
        return Player.GetTodaySignInDaySeqId() <= UISignIn.Days;
    }

    public static bool InSignIn() => IsSignInWeek()
        && Player.alreadySignInDaySeqIds.Count < UISignIn.Days
        && (!Player.HasTodayOperAutoSignIn() || Player.HasSignInMakeUpChance());

    public static bool InHandbook() => Player.HasGuideItemNotClaimed();

    /// <param name="hasPass">Whether the golden rewards count. They do without the pass, too, where they lead to its purchase.</param>
    public static bool InBattlePass(bool hasPass)
    {
        if (!NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_journey)) return false;
        var level = PlayerDataService.GetCurrentMainStageLevel();
        var rows = BattlePassConfTable.Instance.List;
        for (var i = 0; i < rows.Count && rows[i].DisplayMainStageLevel <= level; i++)
        {
            if (!Player.HasClaimedBattlePassBasicReward(rows[i].Id)) return true;
            if (hasPass && !Player.HasClaimedBattlePassSuperReward(rows[i].Id)) return true;
        }
        return false;
    }

    /// <summary>Whether the player can afford one that is still for sale.</summary>
    public static bool AmongStartingWeapons()
    {
        if (!NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_initweapon)) return false;
        var rows = PlayerInitWeaponConfTable.Instance.List;
        for (var i = 0; i < rows.Count; i++)
        {
            var weapon = rows[i];
            if (Player.HasUnlockedBackpackItem(weapon.BackpackItemId)) continue;
            var currency = weapon.BuyItemId is ItemConf.Coin or ItemConf.Money ? weapon.BuyItemId : ItemConf.SoulStone;
            if (Purse.CanPay(currency, weapon.BuyPrice)) return true;
        }
        return false;
    }
}
