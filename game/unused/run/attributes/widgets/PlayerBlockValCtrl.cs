namespace Zolm.Logic.Ui;

public sealed partial class PlayerBlockValCtrl
{
    public void TestAnimation() => AppSetting.ForDevelopers(() => RefreshBlock(Chance.ForLooks.Range(0, 200)));

    public void TestAnimation2() => AppSetting.ForDevelopers(() => RefreshBlock(0));
}
