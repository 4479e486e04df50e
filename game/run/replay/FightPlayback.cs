/*
 * Start sets the looping cooldowns going; after that, Advance adds the time passed, turns it into
 * a frame number and shows the events that are due. The field next points at the first event not
 * yet shown, and the fight is done when it reaches the end of the list. Show passes each event to
 * the side it concerns and also updates the fight's own items and attributes, so later events
 * build on earlier ones.
 */
using static zolm.confapi.BackpackFightSyncEventType;

namespace Zolm.Logic.Ui;

/// <summary>The replay's clock, and what each event does on the screen. Events run strictly in the order of their list.</summary>
sealed class FightPlayback(UIBackPackFightScene scene, FightRecord fight)
{
    /// <summary>No fight stands still for so long. An event further ahead isn't waited for, or the result might never come.</summary>
    const float LongestLull = 600;

    /// <summary>More are spread over the next frames, so that the screen stays alive.</summary>
    const int MostEventsAtOnce = 500;

    readonly EventGuard guard = new();
    int next;

    public float Seconds { get; private set; }

    public bool HasStarted { get; private set; }

    /// <summary>A fight without two sides has nothing to show.</summary>
    public bool IsDone => next >= fight.Result.BackpackFightEvent.Count || fight.Other == null;

    Action<ProtoBackpackFightEvent> Step => field ??= Show;

    public void Start()
    {
        HasStarted = true;
        if (IsDone) return;
        // Each item is guarded by itself, so one that fails doesn't keep the others from starting.
        foreach (var item in fight.Items().Where(item => item is { CdLoop: true, CdMs: > 0 }))
            guard.Run(looping => SideOf(looping).StartCdLoop(looping.ObjectIdOfBackPackOriginal, looping.CdMs), item);
    }

    public void Advance(float seconds)
    {
        Seconds += seconds;
        // Cut down to whole frames: at 1.26 seconds and 50 milliseconds a frame this is 25, so
        // events up to frame 25 are due.
        var frame = (int)(Seconds * 1000 / fight.FrameMilliseconds);
        for (var count = 0; count < MostEventsAtOnce && !IsDone; count++)
        {
            var due = fight.Result.BackpackFightEvent[next];
            // The first event still ahead ends the call, even if a later one in the list has a
            // lower frame. At 10 seconds, an event at 609 is waited for, while one at 611 is shown
            // at once. The clock doesn't jump with it.
            if (due.FrameLogicId > frame && fight.SecondsAt(due.FrameLogicId) - Seconds <= LongestLull) return;
            guard.Run(Step, due);
            // Stands outside the guarded step, so a failed event is passed over too and can't hold
            // up the rest.
            next++;
        }
    }

    void Show(ProtoBackpackFightEvent due)
    {
        switch ((BackpackFightSyncEventType)due.BackpackFightEventType)
        {
            case ItemActivate:
                if (fight.Item(due.EventItemActivate.ObjectId) is { PosIndex: >= 0 } acting) SideOf(acting).OnItemActivate(acting);
                break;
            case PotionUsed:
                if (fight.Item(due.EventPotionUsed.ObjectId) is { PosIndex: >= 0 } potion)
                    SideOf(potion).OnPotionCostOver(potion.ObjectIdOfBackPackOriginal);
                break;
            case StaminaCostOver:
                if (fight.Item(due.EventStaminaCostOver.ObjectId) is { PosIndex: >= 0 } tired)
                    SideOf(tired).OnStaminaCostOver(tired.ObjectIdOfBackPackOriginal);
                break;
            case PlayerAttrAdd:
                scene.SideOf(due.EventPlayerAttrAdd.LegionId)?.OnPlayerAttrAdd(due.EventPlayerAttrAdd);
                break;
            case PlayerAttrSub:
                scene.SideOf(due.EventPlayerAttrSub.LegionId)?.OnPlayerAttrSub(due.EventPlayerAttrSub);
                break;
            case PibeiStart:
                // If the list names the own side more than once, the last entry counts; if it
                // doesn't, 1 is shown.
                var own = due.EventPibeiStart.LegionDamage.LastOrDefault(damage => fight.IsOwn(damage.LegionId));
                scene.PiBeiCtrl.ShowPiBeiDamage(due.EventPibeiStart.PibeiRound, own?.Damage ?? 1);
                break;
            case SyncAttrs:
                // Both sides are stored before either player is told, so neither redraws while the
                // other's values are still old.
                fight.Keep(due.EventSyncAttrs.LegionA);
                fight.Keep(due.EventSyncAttrs.LegionB);
                scene.PlayerCtrlUp.OnSyncAttrs();
                scene.PlayerCtrlDown.OnSyncAttrs();
                break;
            case SyncItemCd:
                ChangeCoolDown(due.EventSyncItemCd);
                break;
            case SyncItemDead:
                if (fight.Get(due.EventSyncItemDead.ObjectId) is { PosIndex: >= 0 } usedUp) usedUp.Dead = true;
                break;

            // Only the battle log shows these, but an unknown item counts as a fault here as well.
            case AttackMissTarget:
                fight.Item(due.EventAttackMissTarget.ObjectId);
                break;
            case ItemDiXiaoDamage:
                fight.Item(due.EventItemDiXiaoDamage.ObjectId);
                break;
            case ItemDamageZero:
                fight.Item(due.EventItemDamageZero.ObjectId);
                break;
            case BattleStart or ItemAttrAdd or ItemAttrSub or SyncAllSceneObjects:
                break;
            default:
                // The guard catches this and playback goes on. As the message holds the type's
                // number, each unknown type gets a log entry of its own, within the guard's limit.
                throw new NotSupportedException($"TODO: implement {due.BackpackFightEventType}");
        }
    }

    void ChangeCoolDown(ProtoBackpackEventSyncItemCd change)
    {
        if (fight.Get(change.ObjectId) is not { PosIndex: >= 0 } item) return;
        // Stored in every case. A looping item then has its running loop adjusted; another one
        // starts a single run only if both flags are set.
        item.CdMs = change.CdMs;
        if (item.CdLoop) SideOf(item).OnCdValUpdated(item.ObjectIdOfBackPackOriginal, change.CdMs);
        else if (change is { CdOnlyOnce: true, CdRunNow: true }) SideOf(item).RunCdOnceNow(item.ObjectIdOfBackPackOriginal, change.CdMs);
    }

    BackPackBattlePlayerCtrl SideOf(ProtoBackpackFightSceneObjectInfo item) => scene.GetUIBackPackBattlePlayerByLegionId(item.LegionId);
}
