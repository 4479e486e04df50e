namespace Zolm.Logic.Ui.Battle;

/// <summary>How it stands with the hero when he falls.</summary>
/// <param name="MostLife">What he has when he is well.</param>
public sealed record LastStand(float MostLife)
{
    /// <summary>The share of the open cells from which on free ones count.</summary>
    const float MuchRoom = .25f;

    /// <summary>The name of one that he hasn't cast in this battle.</summary>
    public string? UnusedSpell { get; init; }

    /// <summary>That he hasn't spent.</summary>
    public int Notes { get; init; }

    /// <summary>The free cells of his pack, if they are many.</summary>
    public int Room { get; init; }

    /// <summary>What a boss who has been hurt has left: a part of 1, or more than 1 if he would get up again.</summary>
    public float? LivesOfBoss { get; init; }

    public static LastStand Of(UnitData hero)
    {
        var boss = BWarSceneCtrl.Instance.Units.FirstOrDefault(unit => unit.BossFlag && !unit.IsDeath())?.GetUnitData();
        return new(hero.GetHpMax())
        {
            UnusedSpell = PanelOperSkillCtrl.Instance.FindUnused(atBoss: boss != null)?.LocalName,
            Notes = CurrentRun.Instance.Notes,
            Room = BWar.Instance.BattleRoundHome is { BuJuCtrl: var pack } ? RoomIn(pack) : 0,
            LivesOfBoss = boss?.GetHp() < boss?.GetHpMax() ? LivesOf(boss) : null,
        };
    }

    static float LivesOf(UnitData boss) => boss.GetHp() / boss.GetHpMax() + boss.GetAttrVal(BattleAttr.BattleAttrReviveCounter);

    static int RoomIn(PanelBackPackBuJuCtrl pack)
    {
        var open = pack.backPackGeZiManager.Cells.Count(cell => cell.IsOpen);
        var free = open - pack.Items.In(ItemPlace.Board).Sum(item => item.Footprint.Count);
        return free >= MuchRoom * open ? free : 0;
    }
}
