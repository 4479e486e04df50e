namespace Zolm.Logic.Ui.Battle;

public sealed partial class BLuckyHintCtrl
{
    public void Test() => AppSetting.ForDevelopers(() => ShowHint((TestTransformPos ?? Transform).Position));
}
