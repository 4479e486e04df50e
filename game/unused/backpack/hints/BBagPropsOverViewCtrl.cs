namespace Zolm.Logic.Ui.Battle;

public sealed partial class BBagPropsOverViewCtrl
{
    public void ShowDamageChangeHint(int val) => ShowDamageChangeHint(val, isWorse: val < 0);
}
