using static Zolm.Logic.AppSetting;
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class BUnitCtrl
{
    public BattleAttr TestAttrState = BattleAttrStateWuDi;
    public Transform? TestZhaFeiCenterTransform;

    public float GetMoveBackSpeed() => motion.RecoilSpeed;

    public float GetAttackIntervalSeconds() => conduct.AttackInterval;

    public void RefreshUIHpBarStatus() => marks.RefreshBar();

    public void RefreshShieldValueUI() => marks.RefreshShield();

    public BUnitCtrl? FindAttackTarget() => conduct.FindAttackTarget();

    public bool IsTargetInAtkRange(BUnitCtrl target) => conduct.Reaches(target);

    public void DoAttackNow(BUnitCtrl target) => conduct.Attack(target);

    public void SetMovingState() => conduct.SetOff();

    public void DoMovingToTarget(bool setMovingState, BUnitCtrl target)
    {
        if (setMovingState) SetMovingState();
        SetUnitLookAt(target);
    }

    public void PlayAttackAnimation() => conduct.Swing();

    public void ApplyTimerAutoDamage(int damage, PopTextColorType colorType) => new Wounds(this).Suffer(damage, colorType);

    // For developers.
    public void TestAddVal() => ForDevelopers(() => data.AddAttrVal(TestAttrState, 1));

    public void TestAddState()
    {
        if (data.GetAttrVal(TestAttrState) == 0) TestAddVal();
    }

    public void TestSubState() => ForDevelopers(() => data.SetAttrVal(TestAttrState, 0));

    public void TestZhaFei() =>
        ForDevelopers(() => PlayZhaFeiEffect((TestZhaFeiCenterTransform.OrNull() ?? Transform).Position, .4f, 4, 3, 2));

    /// <summary>Pushes the unit back along its lane, wherever the centre is.</summary>
    public void PlayKnockBackEffect(Vector3 centre, float duration, float range) => PushBack(duration, range);
}
