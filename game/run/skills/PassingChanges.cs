namespace Zolm.Logic.Ui.Battle.Skill;

/// <summary>The attributes that one effect changes for as long as it lasts. Of two equal effects on a unit, each ends for itself.</summary>
sealed class PassingChanges
{
    readonly Dictionary<(BUnitCtrl Unit, BattleAttr Attr), float> made = [];

    public void Make(BUnitCtrl unit, ReadOnlySpan<AttrBonus<BattleAttr>> changes)
    {
        foreach (var (attr, value) in changes)
            made[(unit, attr)] = made.GetValueOrDefault((unit, attr)) + unit.GetUnitData().AddAttrVal(attr, value, needRevoke: true);
    }

    public void TakeBack()
    {
        foreach (var ((unit, attr), change) in made)
            if (unit != null) unit.GetUnitData().Revoke(attr, change);
        made.Clear();
    }

    public void Clear() => made.Clear();
}
