namespace Zolm.Logic.Ui.Battle;

/// <summary>A monster's way back up its lane. It lasts by the <see cref="BattleClock"/>, so the speed-up makes it longer.</summary>
readonly record struct Recoil(float Seconds, float Speed, bool IsTweened = false)
{
    readonly float endTime = BattleClock.Now + Seconds;

    public bool IsRunning => BattleClock.Now < endTime;

    public static Recoil FromRevival() => new(
        ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackDurationTimeSecondOnRevive),
        ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackSpeedOnRevive));

    public static Recoil FromHit(UnitData struck)
    {
        var speed = struck.GetAttrVal(BattleAttr.BattleAttrKnockbackMoveSpeed);
        return new Recoil(
            ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackDurationTimeSecondOnNormalCase),
            speed > 0 ? speed : ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackSpeedOnNormalCase),
            ConstConfTable.GetInt(ConstConf.BackpackBattleKnockbackUseTweenMoveOnNormalCase) == 1);
    }
}
