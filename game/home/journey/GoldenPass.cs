using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>What opens the golden side of the journey. The server only counts its purchase; the stored player holds the pass.</summary>
static class GoldenPass
{
    public static bool IsOwned => MockDb.GetPlayersBean().EnableBattlePass;

    /// <summary>Hands the pass over if it has been paid for, and answers whether that was news.</summary>
    public static bool HandOverIfPaid()
    {
        if (IsOwned || PlayerDataService.GetBoughtCountTotal(PayItemConf.BattlePass) <= 0) return false;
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
