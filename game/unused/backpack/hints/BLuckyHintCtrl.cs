namespace Zolm.Logic.Ui.Battle;

public sealed partial class BLuckyHintCtrl
{
    public Transform? TestTransformPos;

    public void Test() => AppSetting.ForDevelopers(() => ShowHint((TestTransformPos ?? Transform).Position));
}
