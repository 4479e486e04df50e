using System.Globalization;
using Google.Protobuf;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// Runs are played on the device, and a remote server isn't told how they end. So the device notes each run that the server begins, and
/// of the two records of the stages the further one holds: the server catches up when it begins the next stage.
/// </summary>
static class SharedRuns
{
    static PlayerBackpackBean Own => MockDb.getPlayerBackpackData();

    public static void Take(IMessage told)
    {
        switch (told)
        {
            case ProtoBackpackDataRes { BackpackData: not null } reply when PlayedRun is { } played:
                reply.BackpackData = played;
                break;
            case ProtoBackpackStartNewBattleRes { BackpackData: { } run } reply when PlayedRun is { } played && IsSame(run, played):
                reply.BackpackData = played;
                break;
            case ProtoBackpackStartNewBattleRes { BackpackData: { } run }:
                ReplaceBy(run);
                break;
            case ProtoBackpackGiveUpOngoingBattleRes { BackpackData: { } run }:
                ReplaceBy(run);
                break;
            case ProtoBackpackBattleResultNotifyRes { BackpackData.BackpackData: { BattleMode: "" } run }:
                ReplaceBy(run);
                break;
            case ProtoBackpackBattleResultNotifyRes { BackpackData.BackpackData: { } run }:
                Follow(run);
                break;
            case ProtoBackpackDataRes { BackpackData: { } run }:
                ShareProgress(run);
                break;
            case ProtoSwitchBackpackClassRes { BackpackData: { } run }:
                ShareProgress(run);
                break;
        }
    }

    /// <summary>A run is on the screen.</summary>
    public static bool IsPlaying => PlayedRun is not null;

    /// <summary>A run that was quit is not resumed; but what it had earned is paid.</summary>
    public static void CloseQuitRun()
    {
        UnclaimedResult.Settle();
        if (!Own.IsUnderWay) return;
        MockBackpackService.backpackService.resetBackpackDataToUnBattle(Own);
        MockDb.SavePlayerBackpackBean(Own);
    }

    /// <summary>Notes which run has begun, or that there is none any more.</summary>
    public static void Follow(ProtoBackpackData run)
    {
        MockBackpackService.backpackService.resetBackpackDataToUnBattle(Own);
        Own.battleMode = run.BattleMode;
        if (run.PveUsingStageCode != "") Own.pveUsingStageCode = run.PveUsingStageCode;
        MockDb.SavePlayerBackpackBean(Own);
        ShareProgress(run);
    }

    /// <summary>Brings the lesser of the two records of the stages up to the other.</summary>
    public static void ShareProgress(ProtoBackpackData run)
    {
        var own = Own;
        var told = (StringUtils.ToInt32(run.PveMaxStageCode), run.PveMaxStagePassed ? 1 : 0, run.PveCurrentStageMaxRound);
        if (told.CompareTo((StringUtils.ToInt32(own.pveMaxStageCode), own.pveMaxStagePassed, own.pveCurrentStageMaxRound)) > 0)
        {
            own.pveMaxStageCode = told.Item1.ToString(CultureInfo.InvariantCulture);
            (own.pveMaxStagePassed, own.pveCurrentStageMaxRound) = (told.Item2, told.Item3);
            MockDb.SavePlayerBackpackBean(own);
        }
        run.PveMaxStageCode = own.pveMaxStageCode ?? "";
        (run.PveMaxStagePassed, run.PveCurrentStageMaxRound) = (own.pveMaxStagePassed == 1, own.pveCurrentStageMaxRound);
    }

    /// <summary>The run on the screen. The server's record of it knows neither its notes nor its day.</summary>
    static ProtoBackpackData? PlayedRun =>
        Own.IsUnderWay && BackpackDataService.LatestBackpackData is { BattleMode: not "" } run ? run : null;

    // A run that the server ends is paid like one that the player gives up.
    static void ReplaceBy(ProtoBackpackData next)
    {
        UnclaimedResult.Settle(push: true);
        Follow(next);
    }

    static bool IsSame(ProtoBackpackData run, ProtoBackpackData other) =>
        (run.BattleId, run.PveUsingStageCode) == (other.BattleId, other.PveUsingStageCode);
}
