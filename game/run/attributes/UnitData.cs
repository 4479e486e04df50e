using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The attributes of a unit, an item or the player. No change takes a value below 0; each returns its difference.</summary>
public sealed partial class UnitData : AbstractSimpleObjectPoolItem
{
    static readonly IReadOnlyList<BattleAttr> EndedByRevival =
    [
        BattleAttrSlowDownMoveSpeedPercentage, BattleAttrStateStun, BattleAttrStateInvisible, BattleAttrStateFrozen, BattleAttrStateDeath,
        BattleAttrStateCrazy, BattleAttrGreenPoison, BattleAttrPurplePoison, BattleAttrBurning,
    ];

    public readonly Dictionary<BattleAttr, float> attrs = [];

    /// <summary>What temporary effects have really added, all effects together; null until the first does.</summary>
    public Dictionary<BattleAttr, float>? revokeAttrs { get; private set; }

    public static float GetAttrVal(Dictionary<BattleAttr, float> values, BattleAttr attr, float defaultVal = 0) =>
        values.TryGetValue(attr, out var value) ? value : defaultVal;

    public float GetAttrVal(BattleAttr attr, float defaultVal = 0) => GetAttrVal(attrs, attr, defaultVal);

    /// <summary>Sets a value; hit points may go above their maximum this way.</summary>
    public float SetAttrVal(BattleAttr attr, float value)
    {
        var before = GetAttrVal(attr);
        return (attrs[attr] = Math.Max(value, 0)) - before;
    }

    /// <summary>Takes a row's value; in a row, 0 means that none is given.</summary>
    public void SetIfGiven(BattleAttr attr, float value)
    {
        if (value > 0) SetAttrVal(attr, value);
    }

    /// <summary>
    /// Adds to a value. Hit points stop at their maximum, and the dead gain none: with some, nobody would attack them and no battle
    /// would end.
    /// </summary>
    public float AddAttrVal(BattleAttr attr, float value, bool needRevoke = false)
    {
        if (attr == BattleAttrHp && GetAttrVal(BattleAttrStateDeath) > 0) return 0;
        var sum = GetAttrVal(attr) + value;
        var change = SetAttrVal(attr, attr == BattleAttrHp ? Math.Min(sum, GetHpMax()) : sum);
        if (!needRevoke) return change;
        revokeAttrs ??= [];
        revokeAttrs[attr] = GetAttrVal(revokeAttrs, attr) + change;
        return change;
    }

    /// <summary>Adds every value of the other record.</summary>
    public void AddAttrVal(UnitData? other)
    {
        if (other is null) return;
        foreach (var (attr, value) in other.attrs) AddAttrVal(attr, value);
    }

    public float SubAttrVal(BattleAttr attr, float value) => SetAttrVal(attr, GetAttrVal(attr) - value);

    /// <summary>Takes back what one temporary effect has added, unless all has been taken back or cleared since.</summary>
    public void Revoke(BattleAttr attr, float change)
    {
        if (revokeAttrs is null || !revokeAttrs.TryGetValue(attr, out var recorded)) return;
        SubAttrVal(attr, change);
        revokeAttrs[attr] = recorded - change;
    }

    /// <summary>Replaces the values with the other record's; what is waiting to be taken back stays.</summary>
    public void CopyFrom(UnitData? other)
    {
        if (other == this) return;
        attrs.Clear();
        if (other is null) return;
        foreach (var (attr, value) in other.attrs) attrs[attr] = value;
    }

    public void ClearNegativeAttrsAndStateAttrsOnRevive()
    {
        foreach (var attr in EndedByRevival) attrs.Remove(attr);
    }

    public void Clear()
    {
        attrs.Clear();
        revokeAttrs?.Clear();
    }

    public override void OnGetFromPool() => Clear();

    public override void OnBackToPool() => Clear();

    public override void OnPoolDestroy() => Clear();
}
