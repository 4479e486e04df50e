namespace Zolm.Logic.Ui.Battle;

/// <summary>A monster's way back up its lane. It lasts by the <see cref="BattleClock"/>, so the speed-up makes it longer.</summary>
readonly record struct Recoil(float EndTime, float Speed, bool IsTweened = false)
{
    public bool IsRunning => BattleClock.Now < EndTime;

    public static Recoil FromRevival() => new(
        BattleClock.Now + ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackDurationTimeSecondOnRevive),
        ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackSpeedOnRevive));

    public static Recoil FromHit(BUnitCtrl unit)
    {
        var seconds = ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackDurationTimeSecondOnNormalCase);
        var speed = unit.GetUnitData().GetAttrVal(BattleAttr.BattleAttrKnockbackMoveSpeed);
        if (speed <= 0) speed = ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackSpeedOnNormalCase);
        var isTweened = ConstConfTable.GetInt(ConstConf.BackpackBattleKnockbackUseTweenMoveOnNormalCase) == 1;
        var end = unit.Transform.Position + unit.Backwards * speed * seconds;
        if (isTweened) unit.Transform.TweenPosition(end, seconds).Eased(Ease.OutQuint);
        return new Recoil(BattleClock.Now + seconds, speed, isTweened);
    }
}
