using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class BPlayerKeyBuffCtrl
{
    public void TestAnimation2() => ForDevelopers(() => RefreshAtkVal(Chance.ForLooks.Range(0, 1000)));

    public void TestAnimation3() => ForDevelopers(() => ShowRecoverHpEffect(Chance.ForLooks.Range(0, 20)));
}
