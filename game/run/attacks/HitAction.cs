using static Velk.Util.StringUtils;
using static zolm.confapi.BattleActionEffectType;
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Something that an item does beside its damage, when it is thrown or when it hits: to those it hits, or for the hero.</summary>
/// <param name="Kind">What it does.</param>
/// <param name="First">An amount, or the attribute that <paramref name="Second"/> is added to.</param>
/// <param name="Second">None where the entry has only two parts.</param>
public readonly record struct HitAction(BattleActionEffectType Kind, float First, float? Second)
{
    static readonly Vector3 HeroSide = new(5.6f, 0, 0);

    /// <summary>Reads entries "kind:first" and "kind:first:second"; shorter ones are left out.</summary>
    public static HitAction[] Read(string[] entries) =>
    [
        .. entries.Select(entry => entry.Split(':')).Where(parts => parts.Length >= 2).Select(parts =>
            new HitAction((BattleActionEffectType)ToInt32(parts[0]), ToSingle(parts[1]), parts.Length > 2 ? NumberIn(parts[2]) : null)),
    ];

    /// <summary>Happens to each unit that is hit.</summary>
    public void ActOnTarget(UnitData target)
    {
        switch (Kind)
        {
            case SlowTargetByPercentage:
                target.AddAttrVal(BattleAttrSlowDownMoveSpeedPercentage, First);
                if (Second != null) target.AddAttrVal(BattleAttrStateIceSlowMoveSpeed, 1);
                break;
            case AddTargetAttr:
                target.AddAttrVal((BattleAttr)First, Second ?? 0);
                break;
        }
    }

    /// <summary>Happens once, however many are hit.</summary>
    public void ActOnHero(BUnitCtrl hero, BBagItemAttackEffectCtrl item)
    {
        var attributes = hero.GetUnitData();
        switch (Kind)
        {
            case RecoverHpByHpMax:
                hero.Heal(WholeGains.ShareOfLife(attributes.GetHpMax(), First));
                break;
            case AddPlayerLegionAttr:
                attributes.AddAttrVal((BattleAttr)First, Second ?? 0);
                break;
            case AddSelfAtk:
                var added = WholeGains.AddedDamage(First);
                item.tempAddAtk += added;
                attributes.AddAttrVal(BattleAttrTempAddAtk, added);
                break;
            case GotCoin:
                GiveNotes(hero, (int)First);
                break;
        }
    }

    /// <summary>Pays notes, which fly from the hero's side: their number rises, and would cover his life.</summary>
    public static void GiveNotes(BUnitCtrl hero, int notes) =>
        BWar.Instance.BattleRoundHome?.Money.Earn(notes, BWar.ToUIWorldPos(hero.FeetPosition + HeroSide));

    // A slowing turns to ice by any third part.
    static float NumberIn(string text) => IsReadable<float>(text) ? ToSingle(text) : 0;
}
