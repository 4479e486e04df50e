using static Velk.Util.StringUtils;
using static zolm.confapi.BattleActionEffectType;
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Something that an item does beside its damage, when it is thrown or when it hits.</summary>
/// <param name="Kind">What it does.</param>
/// <param name="First">An amount, or the attribute that <paramref name="Second"/> is added to.</param>
/// <param name="Second">None where the entry has only two parts.</param>
public readonly record struct HitAction(BattleActionEffectType Kind, float First, float? Second)
{
    /// <summary>The others act on the player.</summary>
    public bool AppliesToTarget => Kind is SlowTargetByPercentage or AddTargetAttr;

    /// <summary>Reads entries "kind:first" and "kind:first:second"; shorter ones are left out.</summary>
    public static HitAction[] Read(string[] entries) =>
    [
        .. entries.Select(entry => entry.Split(':')).Where(parts => parts.Length >= 2).Select(parts =>
            new HitAction(
                (BattleActionEffectType)ToInt32(parts[0]), ToSingle(parts[1]), parts.Length > 2 ? ToSingle(parts[2]) : null)),
    ];

    public void Run(BBagItemAttackEffectCtrl item, BUnitCtrl hero, BUnitCtrl target)
    {
        var (own, other) = (hero.GetUnitData(), target.GetUnitData());
        switch (Kind)
        {
            case SlowTargetByPercentage:
                other.AddAttrVal(BattleAttrSlowDownMoveSpeedPercentage, First);
                if (Second != null) other.AddAttrVal(BattleAttrStateIceSlowMoveSpeed, 1);
                break;
            case RecoverHpByHpMax:
                hero.Heal(GameUtil.Whole(First * own.GetHpMax() / 100));
                break;
            case AddPlayerLegionAttr:
                own.AddAttrVal((BattleAttr)First, Second ?? 0);
                break;
            case AddSelfAtk:
                item.tempAddAtk += (int)First;
                own.AddAttrVal(BattleAttrTempAddAtk, (int)First);
                break;
            case GotCoin:
                GiveCoins(hero, (int)First);
                break;
            case AddTargetAttr:
                other.AddAttrVal((BattleAttr)First, Second ?? 0);
                break;
        }
    }

    /// <summary>Pays the run's coins, which fly from the hero.</summary>
    public static void GiveCoins(BUnitCtrl hero, int coins) =>
        BWar.Instance.BattleRoundHome?.Money.Earn(coins, BWar.ToUIWorldPos(hero.FeetPosition));
}
