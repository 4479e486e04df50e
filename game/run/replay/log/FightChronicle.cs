/*
 * Turns a recorded fight into the ordered lines of its log. Write opens with a ready line, adds
 * the talents of both players, then hands the events in turn to AddEvent, and closes with the
 * outcome. AddEvent casts the type to a Kind and passes the matching message on; AddOfItem,
 * AddRise and AddFall work out side, words and cause, and Add joins them with the time. The
 * growing list is shared state: its length decides through HasRoom how much more is taken.
 */
using System.Text;
using static System.FormattableString;
using static zolm.confapi.LanguageKeysConst;
using Kind = zolm.confapi.BackpackFightSyncEventType;
using Reason = zolm.confapi.BackpackAttrChangeReason;

namespace Zolm.Logic.Ui;

/// <summary>Writes the lines of the battle log. A line bears the time of its event's inner message.</summary>
public sealed class FightChronicle(FightRecord fight)
{
    /// <summary>Every line becomes a row on the screen, so the rest of an endless fight is left out.</summary>
    public const int MostLines = 1000;

    readonly List<UIBattleLogItemData> lines = [];
    readonly EventGuard guard = new();

    /// <summary>
    /// The result is the chronicle's own list, which the next call clears, so a caller that wants
    /// to keep the lines must copy them first.
    /// </summary>
    public List<UIBattleLogItemData> Write()
    {
        lines.Clear();
        Add(isOwn: true, frame: 0, Words(fight_log_ready));
        // TakeWhile asks HasRoom before each talent, while the list grows, so the loop stops at
        // 1000 lines rather than at a count fixed beforehand.
        foreach (var player in new[] { fight.A, fight.B })
            foreach (var talent in player.Attrs.TakeWhile(HasRoom)) guard.Run(each => AddTalent(player, each), talent);
        foreach (var happening in fight.Result.BackpackFightEvent.TakeWhile(HasRoom)) guard.Run(AddEvent, happening);
        // The note and the outcome go in past the limit: a fight that fills the log has 1000
        // lines, the note and the outcome, 1002 in all.
        if (lines.Count >= MostLines) lines.Add(new(true, Words(fight_log_cut)));
        lines.Add(new(true, Words(fight.IsWon ? fight_log_won : fight_log_lost)));
        return lines;
    }

    /// <summary>How a line of that frame begins.</summary>
    public string TimeOf(int frame) => Words(fight_log_time, Invariant($"{fight.SecondsAt(frame):F2}"));

    internal static string Words(string key, params ReadOnlySpan<object?> args) => LanguageTextManager.GetText(key, args) ?? "";

    /// <summary>An amount as it was sent. Only a number gets through, so no markup does.</summary>
    static string Amount(string text)
    {
        // The parsed value is dropped; the call is made for its check, and the text goes on with
        // the digits it came with.
        FightRecord.Number(text);
        return text;
    }

    static string NameOf(ProtoBackpackFightSceneObjectInfo sceneObject) =>
        FightRecord.IsItem(sceneObject) ? BackPackItemDescCtrl.GetItemIconName(StringUtils.ToInt32(sceneObject.ItemId)) : "";

    bool HasRoom(object _) => lines.Count < MostLines;

    void AddTalent(ProtoBackpackFightPlayerInfo player, ProtoBackpackFightAttrData talent)
    {
        var explanation = new StringBuilder();
        PlayerAttrItemInfoCtrl.BuildAttrExplainForBattle(explanation, talent.Attr, Amount(talent.Val));
        var isOwn = UIBattleLog.IsWoFang(player.PlayerId, fight.Own?.PlayerId);
        // A talent for which BuildAttrExplainForBattle appends nothing gets no line.
        if (explanation.Length > 0) lines.Add(new(isOwn, Words(fight_log_talent, TimeOf(0), explanation)));
    }

    void AddEvent(ProtoBackpackFightEvent happening)
    {
        switch ((Kind)happening.BackpackFightEventType)
        {
            case Kind.BattleStart:
                Add(isOwn: true, happening.EventBattleStart.FrameLogicId, Words(fight_log_start));
                break;
            case Kind.PibeiStart:
                Add(isOwn: true, happening.EventPibeiStart.FrameLogicId, Words(fight_log_fatigue));
                break;
            case Kind.AttackMissTarget:
                var miss = happening.EventAttackMissTarget;
                AddOfItem(miss.ObjectId, miss.FrameLogicId, Words(fight_log_miss));
                break;
            case Kind.ItemDamageZero:
                var blunt = happening.EventItemDamageZero;
                AddOfItem(blunt.ObjectId, blunt.FrameLogicId, Words(blunt.Crit ? fight_log_no_critical_damage : fight_log_no_damage));
                break;
            case Kind.ItemDiXiaoDamage:
                var absorbed = happening.EventItemDiXiaoDamage;
                AddOfItem(absorbed.ObjectId, absorbed.FrameLogicId, Words(fight_log_absorbed, absorbed.Num));
                break;
            case Kind.StaminaCostOver:
                var tired = happening.EventStaminaCostOver;
                AddOfItem(tired.ObjectId, tired.FrameLogicId, Words(fight_log_no_stamina));
                break;
            case Kind.PlayerAttrAdd:
                AddRise(happening.EventPlayerAttrAdd);
                break;
            case Kind.PlayerAttrSub:
                AddFall(happening.EventPlayerAttrSub);
                break;
        }
    }

    void AddRise(ProtoBackpackEventPlayerAttrAdd rise)
    {
        var reason = (Reason)rise.AttrChangeReason;
        // Both are needed: a buff id with another reason, or a buff start without an id, counts as
        // not timed.
        var isTimed = rise.BuffConfId != "" && reason == Reason.BuffStart;
        var words = AttrChangeWords.Rise((BackpackAttr)rise.Attr, Amount(rise.Val), reason, isTimed);
        Add(fight.IsOwn(rise.LegionId), rise.FrameLogicId, words, CauseOf(rise.CasterBackpackObject, reason));
    }

    void AddFall(ProtoBackpackEventPlayerAttrSub fall)
    {
        var (attr, reason) = ((BackpackAttr)fall.Attr, (Reason)fall.AttrChangeReason);
        if (attr == BackpackAttr.Reincarnate) return;
        // With the caster blanked, CauseOf turns to the words for the reason, so Hp lost to
        // PiBeiDamage is not put down to an item.
        var caster = (attr, reason) is (BackpackAttr.Hp, Reason.PiBeiDamage) ? "" : fall.CasterBackpackObject;
        var words = AttrChangeWords.Fall(attr, Amount(fall.Val), reason, fall.Crit);
        Add(fight.IsOwn(fall.LegionId), fall.FrameLogicId, words, CauseOf(caster, reason));
    }

    void AddOfItem(int objectId, int frame, string words)
    {
        var item = fight.Get(objectId);
        Add(fight.IsOwn(item.LegionId), frame, words, NameOf(item));
    }

    /// <summary>
    /// An empty aside leaves the words bare. That happens when the caster is found but is no item,
    /// as NameOf then gives an empty text.
    /// </summary>
    void Add(bool isOwn, int frame, string words, string aside = "") =>
        lines.Add(new(isOwn, Words(fight_log_line, TimeOf(frame), aside == "" ? words : Words(fight_log_aside, words, aside))));

    /// <summary>
    /// The reason's own words stand in when no caster was sent or its id is not in the fight.
    /// </summary>
    string CauseOf(string casterId, Reason reason) =>
        casterId != "" && fight.Find(StringUtils.ToInt32(casterId)) is { } caster ? NameOf(caster) : AttrChangeWords.Cause(reason);
}
