using System.Globalization;
using Google.Protobuf;
using Zolm.Logic.Ui.MockServer;

namespace ScriptsGame.DataService;

// What servers tell of runs. Runs are played on the device, and a remote server isn't told how they end. So the device notes each run that
// such a server begins, and of the two records of the stages the further one holds: the server catches up when it begins the next stage.
public sealed partial class CurrentRun
{
    /// <summary>What is over, so that it is known again when it is told late or once more.</summary>
    readonly HashSet<(string BattleId, bool IsUnderWay)> over = [];

    /// <summary>Answers false for what is late or repeated, which nobody else shall hear. The local server is neither.</summary>
    public bool Take(IMessage message) => message switch
    {
        ProtoBackpackStartNewBattleRes { BackpackData: { } run } => TakeStart(run),
        ProtoBackpackGiveUpOngoingBattleRes { BackpackData: { } run } => TakeEnd(run),
        ProtoBackpackBattleResultNotifyRes { BackpackData: { BackpackData: not null } fight } => TakeFight(fight),
        ProtoBackpackDataRes { BackpackData: { } run } => TakeReport(run),
        ProtoSwitchBackpackClassRes { BackpackData: { } run } => TakeReport(run),
        ProtoServerErrorNotifyRes { ReqMessageType: nameof(ProtoBackpackGiveUpOngoingBattleReq) } => TakeRefusal(),
        _ => true,
    };

    bool TakeStart(ProtoBackpackData run)
    {
        if (!IsLocal && over.Contains((run.BattleId, true)))
        {
            // A server may use an id again: the player's next press is heard.
            if (State == RunState.AskedFor) over.Remove((run.BattleId, true));
            return false;
        }
        if (!IsLocal && IsUnderWay)
        {
            // Of two that were asked for, the server keeps the second. The player is in the first.
            if (run.BattleId != Record!.BattleId) BackpackDataService.ClearCachedBattleResultNotifyData();
            Record.BattleId = run.BattleId;
            return false;
        }
        Begin(run);
        return true;
    }

    bool TakeEnd(ProtoBackpackData run)
    {
        var isLate = !IsLocal && IsUnderWay && IsOfAnother(run);
        // Told once more, an end answers no other farewell.
        if (Note(run)) farewells.TryDequeue(out _);
        if (isLate) return false;
        Finish(run);
        return true;
    }

    // The run that was to be given up lasts: the server may begin it anew, and the next end that it tells is no answer to that farewell.
    bool TakeRefusal()
    {
        if (farewells.TryDequeue(out var run)) over.Remove(run);
        return true;
    }

    bool TakeFight(ProtoBackpackDataRes fight)
    {
        var run = fight.BackpackData;
        if (!IsLocal && over.Contains((run.BattleId, true))) return false;
        if (run.BattleMode == "" || !IsUnderWay) Finish(run);
        return true;
    }

    // The server's record of a run that is played knows neither its notes nor its day.
    bool TakeReport(ProtoBackpackData run)
    {
        if (IsUnderWay) return true;
        var isAwaiting = State == RunState.AskedFor && start.IsReplyDue;
        var isWhatWasAskedFor = State == RunState.AskedFor && run.BattleMode != "" && !over.Contains((run.BattleId, true));
        if (!isWhatWasAskedFor) Keep(run, isAwaiting);
        else if (!isAwaiting) Begin(run);
        return true;
    }

    void Finish(ProtoBackpackData run)
    {
        if (!IsLocal) Close(push: true);
        Keep(run, isAwaiting: State == RunState.AskedFor);
    }

    void Begin(ProtoBackpackData run)
    {
        // One that came too late for an earlier run would be shown as this one's.
        BackpackDataService.ClearCachedBattleResultNotifyData();
        if (!IsLocal)
        {
            Close(push: true);
            var stored = Stored;
            MockBackpackService.backpackService.resetBackpackDataToUnBattle(stored);
            stored.battleMode = run.BattleMode;
            if (run.PveUsingStageCode != "") stored.pveUsingStageCode = run.PveUsingStageCode;
            MockDb.SavePlayerBackpackBean(stored);
            ShareProgress(run);
        }
        Put(run, RunState.Begun);
        over.Remove((run.BattleId, false)); // A run with that id may have ended before, but this one hasn't.
    }

    // A server that ends a run by itself names that one, or one that nobody has heard of.
    bool IsOfAnother(ProtoBackpackData run) =>
        (run.BattleId == "" || run.BattleId != Record!.BattleId)
        && (farewells.Count > 0 || over.Contains((run.BattleId, false)) || over.Contains((run.BattleId, true)));

    /// <summary>It is over. Answers false if that was known; one without an id is never known again.</summary>
    bool Note(ProtoBackpackData run) => run.BattleId == "" || over.Add(NameOf(run));

    static (string BattleId, bool IsUnderWay) NameOf(ProtoBackpackData run) => (run.BattleId, run.BattleMode != "");

    /// <summary>Pays what a run on this device had earned, as if the player had given it up.</summary>
    static void Close(bool push = false)
    {
        UnclaimedResult.Settle(push);
        var stored = Stored;
        if (!stored.IsUnderWay) return;
        MockBackpackService.backpackService.resetBackpackDataToUnBattle(stored);
        MockDb.SavePlayerBackpackBean(stored);
    }

    /// <summary>Brings the lesser of the two records of the stages up to the other.</summary>
    static void ShareProgress(ProtoBackpackData run)
    {
        var stored = Stored;
        var ofServer = (StringUtils.ToInt32(run.PveMaxStageCode), run.PveMaxStagePassed ? 1 : 0, run.PveCurrentStageMaxRound);
        if (ofServer.CompareTo((StringUtils.ToInt32(stored.pveMaxStageCode), stored.pveMaxStagePassed, stored.pveCurrentStageMaxRound)) > 0)
        {
            stored.pveMaxStageCode = ofServer.Item1.ToString(CultureInfo.InvariantCulture);
            (stored.pveMaxStagePassed, stored.pveCurrentStageMaxRound) = (ofServer.Item2, ofServer.Item3);
            MockDb.SavePlayerBackpackBean(stored);
        }
        run.PveMaxStageCode = stored.pveMaxStageCode ?? "";
        (run.PveMaxStagePassed, run.PveCurrentStageMaxRound) = (stored.pveMaxStagePassed == 1, stored.pveCurrentStageMaxRound);
    }
}
