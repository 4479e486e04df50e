namespace Zolm.Logic.Ui.Battle;

public sealed partial class BBagItemAttackEffectCtrl
{
    /// <summary>Tosses the item up, only for the looks.</summary>
    public void ShowBattleActivatedEffect()
    {
        if (RequireModel()) Look.Toss(upHeight, halfUpTime);
    }

    /// <inheritdoc cref="TryToAttack()"/>
    public void TryToAttack(bool attackAgain = false) => TryToAttack();

    public void AttackTarget(BUnitCtrl target, Transform aimTransform, Vector3 beginPos, bool attackAgain = false) =>
        AttackTarget(target, aimTransform, beginPos);
}
