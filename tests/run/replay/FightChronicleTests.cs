/*
 * Checks the wording of a fight log, line by line, for falls of a player's attribute. A table
 * pairs attribute, reason and caster with the expected sentence; the pairs become the events of a
 * sample fight, and FightChronicle writes them out through a FightRecord.
 */
using static zolm.confapi.BackpackAttr;
using Kind = zolm.confapi.BackpackFightSyncEventType;
using Reason = zolm.confapi.BackpackAttrChangeReason;

namespace Pip.Tests;

public sealed class FightChronicleTests
{
    [Fact]
    public void A_change_is_worded_by_its_attribute_its_caster_and_its_reason()
    {
        // The variable is not used again, but it keeps the game alive until the end, while item
        // names are looked up and the log is written.
        using var game = HeadlessGame.AtHome();
        var sword = BackPackItemDescCtrl.GetItemIconName(103);
        (BackpackAttr Attr, Reason Reason, string Caster, string? Line)[] falls =
        [
            (Hp, Reason.Damage, $"{SampleFight.Sword}", $"2.00：造成3点暴击伤害（{sword}）。"),
            (Hp, Reason.PiBeiDamage, $"{SampleFight.Sword}", "2.00：造成3点暴击伤害（疲惫）。"),
            (Hp, Reason.PoisonDamage, $"{SampleFight.OwnLegion}", "2.00：造成3点暴击伤害。"),
            (Hp, Reason.SpikesDamage, "999", "2.00：造成3点暴击伤害（尖刺）。"),
            (Hp, Reason.Effect, "", "2.00：失去3点生命值。"),
            (Poison, Reason.Effect, "", "2.00：消除3层[9]。"),
            (Crit, Reason.Effect, "", "2.00：失去了3层暴击。"),
            (Reincarnate, Reason.Effect, "", null),
        ];
        var push = SampleFight.Push();
        push.Result.BackpackFightEvent.Clear();
        push.Result.BackpackFightEvent.Add(falls.Select(fall => new ProtoBackpackFightEvent
        {
            BackpackFightEventType = (int)Kind.PlayerAttrSub,
            EventPlayerAttrSub = new()
            {
                FrameLogicId = 40,
                LegionId = SampleFight.RivalLegion,
                Attr = (int)fall.Attr,
                AttrChangeReason = (int)fall.Reason,
                CasterBackpackObject = fall.Caster,
                Val = "3",
                Crit = true,
            },
        }));

        var lines = new FightChronicle(new FightRecord(push)).Write();

        // One opening line and two talent lines come first and a closing line last, so the changes
        // lie in 3..^1. Frame 40 is written as 2.00.
        Assert.Equal(new(true, "0.00：战斗准备。"), lines[0]);
        Assert.Equal([true, false], lines.Where(line => line.content.StartsWith("0.00：天赋：")).Select(line => line.me));
        Assert.Equal(falls.Select(fall => fall.Line).OfType<string>(), lines[3..^1].Select(line => line.content));
        Assert.DoesNotContain(lines[3..^1], line => line.me);
    }
}
