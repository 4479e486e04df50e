/*
 * Plays one fixed fight in the constructor and keeps it as a list of events. Both sides are
 * enlisted and packed, Open writes the starting events, and PlayFrame runs until the rival has no
 * life left. No step is random, so timings and amounts decide the course. The running state is in
 * values and frame; the outcome gathers in result. Raise and Lower append an event and change
 * values through Change in one go, so the LatestValue sent agrees with the state. Push plays a new
 * fight and wraps it in the message for a battle's end.
 */
using static zolm.confapi.BackpackAttr;
using Kind = zolm.confapi.BackpackFightSyncEventType;
using Reason = zolm.confapi.BackpackAttrChangeReason;

namespace Pip.Tools;

/// <summary>
/// A fight as a server would send it, with every kind of event: Pip's quick blades against Bruna's axe, shield and poison.
/// She stuns him at 6 s, fatigue sets in at 17 s, and he wins soon after.
/// </summary>
public sealed class SampleFight
{
    /// <summary>
    /// These numbers are also the object ids of the two legions and the tens digit of their items'
    /// ids, which LegionOf relies on.
    /// </summary>
    public const int OwnLegion = 1, RivalLegion = 2;

    // Scene objects. An item's id is ten times its legion and more.
    public const int Sword = 11, Bow = 12, Dagger = 13, Buckler = 14, Apple = 15, Potion = 16, Torch = 17, Ruby = 18;
    public const int Axe = 21, Shield = 22, Mallet = 23, Mushroom = 24, Ham = 25, Helmet = 26, Teapot = 27;

    /// <summary>
    /// At 20 frames a second a frame lasts 50 ms. The frames 44, 88 and 100 in Act are written for
    /// this rate and would have to move with it.
    /// </summary>
    const int FramesASecond = 20;
    /// <summary>
    /// Frames 120, 160 and 340.
    /// </summary>
    const int StunFrom = 6 * FramesASecond, StunUntil = 8 * FramesASecond, FatigueFrom = 17 * FramesASecond;

    /// <summary>
    /// The winner is entered before the fight is played, and the constructor's loop watches the
    /// rival's life alone. Changed amounts must therefore still let her fall first.
    /// </summary>
    readonly ProtoBackpackFightResultData result = new()
    {
        BattleMode = (int)BackpackBattleMode.Ranked,
        FrameUpdateInterval = 1000 / FramesASecond,
        WinnerPlayerId = $"{Role.MyRole.id}",
        FightPlayerInfoA = new() { PlayerId = $"{Role.MyRole.id}", PlayerName = "Pip", HeroConfId = 1001, Round = 7 },
        FightPlayerInfoB = new() { PlayerId = "-77", PlayerName = "Bruna", HeroConfId = 1002, Round = 7 },
    };

    /// <summary>
    /// The current attributes of both sides. A missing entry counts as 0 in Change, but a direct
    /// read throws, so Enlist and Open must first set what Act and Hit read that way.
    /// </summary>
    readonly Dictionary<(int Legion, BackpackAttr Attr), float> values = [];
    /// <summary>
    /// Stays 0 while Open writes its events; the first played frame is 1.
    /// </summary>
    int frame;

    SampleFight()
    {
        Enlist(OwnLegion, life: 220, talent: Crit);
        Pack(Sword, itemId: 103, cell: 0, seconds: 1.5f);
        Pack(Bow, itemId: 123, cell: 1, seconds: 2.5f);
        Pack(Dagger, itemId: 105, cell: 3, seconds: 1.1f);
        Pack(Buckler, itemId: 202, cell: 8, seconds: 4);
        Pack(Apple, itemId: 211, cell: 12, seconds: 5).ComposeLocked = true;
        Pack(Potion, itemId: 502, cell: 9);
        Pack(Torch, itemId: 141, cell: 15, seconds: 3.5f).Rotation = "90";
        // The ruby is tied to the bow by its board id, 100 + 12 % 10 = 102, and not by its scene
        // id 12.
        var gem = Pack(Ruby, itemId: 402, cell: -1);
        (gem.QianRuGeZiObjectId, gem.QianRuToKongIndex) = ($"{BoardIdOf(Bow)}", 1);

        Enlist(RivalLegion, life: 260, talent: HpMax);
        Pack(Axe, itemId: 135, cell: 0, seconds: 2.6f);
        Pack(Shield, itemId: 205, cell: 8, seconds: 4.5f);
        Pack(Mallet, itemId: 126, cell: 2, seconds: 6);
        Pack(Mushroom, itemId: 305, cell: 11, seconds: 3.2f);
        Pack(Ham, itemId: 214, cell: 15, seconds: 7);
        Pack(Helmet, itemId: 208, cell: 4);
        Pack(Teapot, itemId: 220, cell: 17);

        // Comes after all packing, because its first event lists the scene objects gathered so
        // far. The loop below has no limit of its own: it ends because fatigue grows by 1 each
        // second, while the ham heals 12 in seven seconds.
        Open();
        while (values[(RivalLegion, Hp)] > 0) PlayFrame();
    }

    /// <summary>The push that ends the seventh round of a run, which goes on.</summary>
    public static ProtoBackpackBattleResultNotifyRes Push() => new()
    {
        Result = new SampleFight().result,
        BackpackData = new()
        {
            BackpackData = new() { BattleId = "sample", BattleMode = $"{(int)BackpackBattleMode.PVEStory}", PveUsingStageCode = "1" },
        },
        Win = true,
        WinsOfBattle = 6,
        TriesOfBattle = 4,
    };

    /// <summary>The id under which an item lies on its board.</summary>
    public static int BoardIdOf(int item) => 100 + item % 10;

    /// <summary>
    /// Whole division: 17 gives 1 and 27 gives 2. An item id outside the ten of its legion would
    /// land on the wrong side.
    /// </summary>
    static int LegionOf(int item) => item / 10;

    /// <summary>
    /// Invariant, so that 1.5 is written with a point in whatever language the samples run.
    /// </summary>
    static string Text(float value) => FormattableString.Invariant($"{value}");

    ProtoBackpackFightPlayerInfo PlayerOf(int legion) => legion == OwnLegion ? result.FightPlayerInfoA : result.FightPlayerInfoB;

    /// <summary>
    /// Values are filled before Legion reads them, so the scene object shows full life and stamina.
    /// The talent goes into the player's list alone and changes no number of the fight.
    /// </summary>
    void Enlist(int legion, float life, BackpackAttr talent)
    {
        (values[(legion, Hp)], values[(legion, HpMax)], values[(legion, Stamina)], values[(legion, StaminaMax)]) = (life, life, 5, 5);
        PlayerOf(legion).Attrs.Add(new ProtoBackpackFightAttrData { Attr = (int)talent, Val = "10" });
        result.FightSceneObject.Add(Legion(legion));
    }

    /// <summary>
    /// Lists what values holds for the side at the time of the call. An attribute that has dropped
    /// to 0 stays in the list as "0", as the stun does after frame 160.
    /// </summary>
    ProtoBackpackFightSceneObjectInfo Legion(int legion) => new()
    {
        ObjectType = (int)BackpackFightSyncObjectType.Legion,
        ObjectId = legion,
        LegionId = legion,
        PlayerId = PlayerOf(legion).PlayerId,
        Attr =
        {
            values.Where(value => value.Key.Legion == legion)
                .Select(value => new ProtoBackpackFightAttrData { Attr = (int)value.Key.Attr, Val = Text(value.Value) }),
        },
    };

    /// <summary>
    /// Enters an item twice, as scene object and in the player's pack, joined by the board id. The
    /// pack entry is returned so that the constructor can still set its lock, rotation or socket.
    /// Without seconds the item has no looping cool-down, and PlayFrame acts for it at a set time
    /// or not at all.
    /// </summary>
    ProtoBackpackFightObjectItem Pack(int item, int itemId, int cell, float seconds = 0)
    {
        result.FightSceneObject.Add(new ProtoBackpackFightSceneObjectInfo
        {
            ObjectType = (int)BackpackFightSyncObjectType.Item,
            ObjectId = item,
            LegionId = LegionOf(item),
            PosIndex = cell,
            ItemId = $"{itemId}",
            ObjectIdOfBackPackOriginal = $"{BoardIdOf(item)}",
            CdMs = (int)MathF.Round(seconds * 1000),
            CdLoop = seconds > 0,
        });
        var packed = new ProtoBackpackFightObjectItem { ItemId = itemId, SpaceIndex = cell, ObjectIdOfBackpackBuZhen = BoardIdOf(item) };
        PlayerOf(LegionOf(item)).Item.Add(packed);
        return packed;
    }

    void Open()
    {
        Add(Kind.SyncAllSceneObjects).EventSyncAllSceneObjects = new() { ObjectInfo = { result.FightSceneObject } };
        Sync();
        Add(Kind.BattleStart).EventBattleStart = new();
        // The latest value 16 is what the bow deals in Act when it is not critical.
        Add(Kind.ItemAttrAdd).EventItemAttrAdd = new() { ObjectId = Bow, Attr = (int)Damage, Val = "4", LatestValue = "16" };
        Raise(OwnLegion, Luck, 2, Ruby);
        // Needed before the first sword blow, since Hit reads the rival's spikes directly.
        Raise(RivalLegion, Spikes, 2, Helmet);
        // 9000 ms are the 9 seconds after which PlayFrame lets the teapot act; change both
        // together.
        Add(Kind.SyncItemCd).EventSyncItemCd = new() { ObjectId = Teapot, CdMs = 9000, CdOnlyOnce = true, CdRunNow = true };
    }

    void PlayFrame()
    {
        frame++;

        // A stun holds the cool-downs of its side.
        var ownFrame = frame <= StunFrom ? frame : frame > StunUntil ? frame - (StunUntil - StunFrom) : -1;
        // The cool-down in frames is CdMs / 50, so the sword's 1500 ms make 30, and anything under
        // 50 ms would divide by zero. During the stun ownFrame is -1, whose remainder is never 0
        // here. Items act in packing order: at frame 120 the sword still strikes before the mallet
        // stuns.
        foreach (var item in result.FightSceneObject.Where(each => each.CdLoop))
            if ((item.LegionId == OwnLegion ? ownFrame : frame) % (item.CdMs / result.FrameUpdateInterval) == 0) Act(item.ObjectId);
        if (frame == StunUntil) Lower(OwnLegion, Stun, 1, reason: Reason.BuffEnd);
        if (frame == 9 * FramesASecond) Act(Teapot);
        if (frame == 13 * FramesASecond) Act(Potion);
        // Last in the frame, so an item due on a full second pays from the stamina left before the
        // refill.
        if (frame % FramesASecond == 0) PassSecond();
    }

    void Act(int item)
    {
        var cost = item switch { Axe => 3, Sword or Bow or Mallet => 1, _ => 0 };
        // Too little stamina costs the item this turn, and it waits a full cool-down for the next.
        // The axe meets this at frame 260, with 1 left of the 3 it needs.
        if (values[(LegionOf(item), Stamina)] < cost)
        {
            Add(Kind.StaminaCostOver).EventStaminaCostOver = new() { FrameLogicId = frame, ObjectId = item };
            return;
        }
        Add(Kind.ItemActivate).EventItemActivate = new() { FrameLogicId = frame, ObjectId = item };
        if (cost > 0) Lower(LegionOf(item), Stamina, cost, item);
        switch (item)
        {
            // Frames 44 and 88 are the dagger's second and fourth turns, at 22 frames each. With
            // another cool-down these cases might not be reached, and their events would be
            // missing.
            case Dagger when frame == 44:
                Add(Kind.AttackMissTarget).EventAttackMissTarget = new() { FrameLogicId = frame, ObjectId = item };
                break;
            case Dagger when frame == 88:
                Add(Kind.ItemDamageZero).EventItemDamageZero = new() { FrameLogicId = frame, ObjectId = item };
                break;
            case Dagger: Hit(item, 5); break;
            case Sword: Hit(item, 12); break;
            case Bow: Hit(item, frame == 100 ? 32 : 16, isCritical: frame == 100); break;
            case Axe: Hit(item, 28); break;
            case Mallet:
                Hit(item, 14);
                // The mallet's 6 seconds make its first blow fall on StunFrom. PlayFrame holds the
                // cool-downs by frame number, not by this attribute, so the two must keep in step,
                // as must the "2" seconds with StunUntil.
                if (frame == StunFrom) Raise(OwnLegion, Stun, 1, item, Reason.BuffStart, seconds: "2");
                break;
            case Buckler: Raise(OwnLegion, Block, 15, item); break;
            case Shield: Raise(RivalLegion, Block, 22, item); break;
            case Apple: Raise(OwnLegion, Regeneration, 1, item); break;
            case Torch: Raise(OwnLegion, Heat, 2, item); break;
            case Mushroom: Raise(OwnLegion, Poison, 1, item); break;
            case Ham: Raise(RivalLegion, Hp, 12, item, Reason.RecoverHp); break;
            case Teapot: Raise(RivalLegion, Empower, 3, item); UseUp(item); break;
            case Potion:
                Raise(OwnLegion, Hp, 40, item, Reason.RecoverHp);
                Add(Kind.PotionUsed).EventPotionUsed = new() { FrameLogicId = frame, ObjectId = item };
                Add(Kind.ItemAttrSub).EventItemAttrSub = new() { FrameLogicId = frame, ObjectId = item, Attr = (int)HealResult };
                break;
        }
    }

    void UseUp(int item) => Add(Kind.SyncItemDead).EventSyncItemDead = new() { ObjectId = item };

    /// <summary>
    /// Block is used up before life. At frame 104 the axe's 28 meets the 15 that the buckler gave
    /// at frame 80, so 15 are absorbed and 13 reach life. A blow that is absorbed whole writes no
    /// loss of life.
    /// </summary>
    void Hit(int weapon, float damage, bool isCritical = false)
    {
        var (target, shield) = LegionOf(weapon) == OwnLegion ? (RivalLegion, Shield) : (OwnLegion, Buckler);
        var absorbed = Math.Min(damage, values.GetValueOrDefault((target, Block)));
        if (absorbed > 0)
        {
            Add(Kind.ItemDiXiaoDamage).EventItemDiXiaoDamage = new() { FrameLogicId = frame, ObjectId = shield, Num = (int)absorbed };
            Lower(target, Block, absorbed, weapon);
        }
        if (damage > absorbed) Lower(target, Hp, damage - absorbed, weapon, Reason.Damage, isCritical);
        // Spikes answer the sword even if its blow was absorbed.
        if (weapon == Sword) Lower(OwnLegion, Hp, values[(RivalLegion, Spikes)], reason: Reason.SpikesDamage);
    }

    void PassSecond()
    {
        // Stamina is refilled without an event of its own; the Sync that follows reports it.
        foreach (var legion in new[] { OwnLegion, RivalLegion }) values[(legion, Stamina)] = Math.Min(values[(legion, Stamina)] + 1, 5);
        Sync();
        if (frame % (2 * FramesASecond) == 0)
        {
            // Skipped until the first mushroom. Poison is never lowered, so it takes 1 at frame 80
            // and, after the second dose at frame 128, 2 at frame 160.
            if (values.TryGetValue((OwnLegion, Poison), out var poison)) Lower(OwnLegion, Hp, poison, reason: Reason.PoisonDamage);
            if (values.TryGetValue((OwnLegion, Regeneration), out var life)) Raise(OwnLegion, Hp, life, reason: Reason.RegenerationHp);
        }
        if (frame < FatigueFrom) return;
        // Frame 340 gives round 1 and frame 360 round 2; the round is also the damage to both
        // sides.
        var round = (frame - FatigueFrom) / FramesASecond + 1;
        var fatigue = Add(Kind.PibeiStart).EventPibeiStart = new() { FrameLogicId = frame, PibeiRound = round };
        foreach (var legion in new[] { OwnLegion, RivalLegion })
        {
            fatigue.LegionDamage.Add(new ProtoBackpackPibeiDamage { LegionId = legion, Damage = round });
            Lower(legion, Hp, round, reason: Reason.PiBeiDamage);
        }
    }

    void Sync() => Add(Kind.SyncAttrs).EventSyncAttrs =
        new() { FrameLogicId = frame, LegionA = Legion(OwnLegion), LegionB = Legion(RivalLegion) };

    void Raise(int legion, BackpackAttr attr, float by, int? caster = null, Reason reason = Reason.Effect, string? seconds = null) =>
        Add(Kind.PlayerAttrAdd).EventPlayerAttrAdd = new()
        {
            FrameLogicId = frame,
            LegionId = legion,
            Attr = (int)attr,
            Val = seconds ?? Text(by),
            LatestValue = Change(legion, attr, by),
            CasterBackpackObject = $"{caster}",
            AttrChangeReason = (int)reason,
            BuffConfId = seconds == null ? "" : "1",
        };

    /// <summary>
    /// The amount is passed as a positive number and subtracted here. Val keeps the full amount
    /// even where Change stops at 0: a blow of 12 on 5 life reports 12, with 0 as the latest value.
    /// </summary>
    void Lower(int legion, BackpackAttr attr, float by, int? caster = null, Reason reason = Reason.Effect, bool isCritical = false) =>
        Add(Kind.PlayerAttrSub).EventPlayerAttrSub = new()
        {
            FrameLogicId = frame,
            LegionId = legion,
            Attr = (int)attr,
            Val = Text(by),
            LatestValue = Change(legion, attr, -by),
            CasterBackpackObject = $"{caster}",
            AttrChangeReason = (int)reason,
            Crit = isCritical,
        };

    string Change(int legion, BackpackAttr attr, float by) =>
        Text(values[(legion, attr)] = Math.Max(values.GetValueOrDefault((legion, attr)) + by, 0));

    /// <summary>
    /// Events keep the order of the calls. The caller must fill in the payload that belongs to the
    /// kind.
    /// </summary>
    ProtoBackpackFightEvent Add(Kind kind)
    {
        result.BackpackFightEvent.Add(new ProtoBackpackFightEvent { BackpackFightEventType = (int)kind, FrameLogicId = frame });
        return result.BackpackFightEvent[^1];
    }
}
