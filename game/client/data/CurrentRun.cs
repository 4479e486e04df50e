using System.Globalization;
using Zolm.Logic.Ui.MockServer;

namespace ScriptsGame.DataService;

/// <summary>
/// The run that the player is in. Nobody else replaces its record: screens read it and ask for changes by name, and what servers tell of
/// runs comes here first. This file leads a run from its start to its end.
/// </summary>
public sealed partial class CurrentRun : Singleton<CurrentRun>
{
    readonly TapPause start = new(seconds: 1, typeof(ProtoBackpackStartNewBattleRes));
    readonly TapPause inquiry = new(seconds: 0, typeof(ProtoBackpackDataRes));

    /// <summary>The runs that were given up over this link, and whose end the server has yet to confirm.</summary>
    readonly Queue<(string BattleId, bool IsUnderWay)> farewells = [];

    public CurrentRun() => EventManager.AddListener(ZolmEvent.EventNetworkDisconnectToServer, _ => farewells.Clear());

    /// <summary>
    /// Null until the launch has fetched it; an empty battle mode means that no run is under way. It is replaced whole, so never keep a
    /// reference.
    /// </summary>
    public ProtoBackpackData? Record { get; private set; }

    public RunState State { get; private set; }

    /// <summary>The player is in it, or about to be.</summary>
    public bool IsUnderWay => State is RunState.Begun or RunState.Played;

    /// <summary>Whether the server still has to say what has become of the start that it was asked for.</summary>
    public bool IsAwaited => State == RunState.AskedFor && (start.IsReplyDue || inquiry.IsReplyDue || ServerMocker.IsHeldUp);

    static PlayerBackpackBean Stored => MockDb.getPlayerBackpackData();

    static bool IsLocal => NetClientManager.Instance.IsLocalPlay;

    /// <summary>Each request costs stamina, so while the answer is still to come there is no second one.</summary>
    public bool TryAskFor(int stageCode)
    {
        if (IsUnderWay || inquiry.IsRunning || !start.TryBegin()) return false;
        State = RunState.AskedFor;
        BackpackDataService.DoStartPVEGame(stageCode.ToString(CultureInfo.InvariantCulture));
        return true;
    }

    /// <summary>Its screen is there.</summary>
    public void Open() => State = RunState.Played;

    /// <summary>
    /// For the home screen: gives up a run that nobody plays. Whether one that was asked for has begun, the server is asked first if a lost
    /// link may have swallowed its answer.
    /// </summary>
    public void GiveUpIfLeft()
    {
        if (State == RunState.Left) GiveUp();
        else if (State == RunState.AskedFor && !start.IsReplyDue && inquiry.TryBegin()) BackpackDataService.SendProtoBackpackDataReq();
    }

    public void GiveUp()
    {
        var farewell = new ProtoBackpackGiveUpOngoingBattleReq();
        if (NetClientManager.Instance.WouldHear(farewell)) farewells.Enqueue(NameOf(Record ?? new()));
        if (Record is { } run) Note(run);
        SocketManager.SendReq(farewell);
    }

    /// <summary>It is closed on this device. A remote server isn't told, and holds it until it is given up at home.</summary>
    public void End()
    {
        if (IsLocal) Keep(MockBackpackService.toProtoBackpackData(Stored));
        else if (Record is { } run) Keep(run);
    }

    /// <summary>A login begins. A run that was quit isn't resumed, but pays what it had earned; one that hasn't opened yet will.</summary>
    public void Leave()
    {
        var isYetToBegin = State is RunState.AskedFor or RunState.Begun;
        if (!IsLocal) Close();
        if (isYetToBegin) State = RunState.AskedFor;
        else if (Record is { } run) Keep(run);
    }

    /// <summary>The record, also in an editor's scene, which has no run.</summary>
    internal ProtoBackpackData RecordForEditor() => Record ??= new();

    /// <summary>Puts a run on record that isn't played.</summary>
    void Keep(ProtoBackpackData run, bool isAwaiting = false)
    {
        if (!IsLocal) ShareProgress(run);
        Put(run, isAwaiting ? RunState.AskedFor : run.BattleMode == "" ? RunState.None : RunState.Left);
    }

    /// <summary>What stood on record before is over, unless it is told of once more.</summary>
    void Put(ProtoBackpackData run, RunState state)
    {
        if (Record is { } before && (IsUnderWay || NameOf(before) != NameOf(run))) Note(before);
        (Record, State) = (run, state);
    }
}
