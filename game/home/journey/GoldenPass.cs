using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>What opens the golden side of the journey. The server only counts its purchase; the stored player holds the pass.</summary>
static class GoldenPass
{
    public static bool IsOwned => MockDb.GetPlayersBean().EnableBattlePass;

    public static void HandOverIfPaid()
    {
        if (PlayerDataService.GetBoughtCountTotal(PayItemConf.BattlePass) > 0) HandOver();
    }

    /// <summary>Answers whether the pass is new to the player.</summary>
    public static bool HandOver()
    {
        if (IsOwned) return false;
        MockDb.ChangePlayer(player => player.EnableBattlePass = true);
        EventManager.FireEvent(ZolmEvent.BattlePassEnable);
        return true;
    }

    /// <summary>For developers: takes back the pass and all claims.</summary>
    public static void ForgetJourney(PlayersBean player)
    {
        player.BattlePassBasicClaimedList.Clear();
        player.BattlePassSuperClaimedList.Clear();
        player.EnableBattlePass = false;

        // Or the pass would be found paid for, and handed out again.
        PayCounters.Forget(player, PayItemConf.BattlePass);
        PlayerDataService.BoughtCountDictTotal.Remove(PayItemConf.BattlePass);
    }
}
