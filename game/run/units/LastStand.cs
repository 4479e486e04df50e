using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui.Battle;

/// <summary>How it stands with the hero when he falls.</summary>
/// <param name="MostLife">What he has when he is well.</param>
public sealed record LastStand(float MostLife)
{
    /// <summary>Who trains now and then never has the price of so many lessons left.</summary>
    const int ManyLessons = 20;

    /// <summary>The name of one that he hasn't cast in this battle.</summary>
    public string? UnusedSpell { get; init; }

    /// <summary>That he hasn't spent.</summary>
    public int Notes { get; init; }

    /// <summary>The open cells of his pack; of these, the free ones and those under items that match another.</summary>
    public (int Open, int Free, int Matching) Cells { get; init; }

    /// <summary>Whether he left coins at home that would have trained him well.</summary>
    public bool HasIdleCoins { get; init; }

    /// <summary>What a boss who has been hurt has left: a part of 1, or more than 1 if he would get up again.</summary>
    public float? LivesOfBoss { get; init; }

    public static LastStand Of(UnitData hero)
    {
        var boss = BWarSceneCtrl.Instance.Units.FirstOrDefault(unit => unit.BossFlag && !unit.IsDeath())?.GetUnitData();
        return new(hero.GetHpMax())
        {
            UnusedSpell = PanelOperSkillCtrl.Instance.FindUnused(atBoss: boss != null)?.LocalName,
            Notes = CurrentRun.Instance.Notes,
            Cells = BWar.Instance.BattleRoundHome is { BuJuCtrl: var pack } ? CellsOf(pack) : default,
            HasIdleCoins = MockDb.GetPlayersBean().CanTrainFor(Purse.CountOf(ItemConf.Coin) / ManyLessons),
            LivesOfBoss = boss?.GetHp() < boss?.GetHpMax() ? LivesOf(boss) : null,
        };
    }

    static float LivesOf(UnitData boss) => boss.GetHp() / boss.GetHpMax() + boss.GetAttrVal(BattleAttr.BattleAttrReviveCounter);

    static (int Open, int Free, int Matching) CellsOf(PanelBackPackBuJuCtrl pack)
    {
        var open = pack.backPackGeZiManager.Cells.Count(cell => cell.IsOpen);
        var items = pack.Items.In(ItemPlace.Board).ToList();
        return (open, open - CellsUnder(items), CellsUnder(items.Where(item => items.Exists(item.MergesWith))));
    }

    static int CellsUnder(IEnumerable<BackPackItemGeZiCtrl> items) => items.Sum(item => item.Footprint.Count);
}
