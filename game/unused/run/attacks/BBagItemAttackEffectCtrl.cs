namespace Zolm.Logic.Ui.Battle;

public sealed partial class BBagItemAttackEffectCtrl
{
    /// <summary>Tosses the item up, only for the looks.</summary>
    public void ShowBattleActivatedEffect()
    {
        if (RequireModel()) Look.Toss(upHeight, halfUpTime);
    }
}
