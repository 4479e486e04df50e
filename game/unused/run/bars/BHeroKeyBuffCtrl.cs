using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Battle;

public partial class BHeroKeyBuffCtrl
{
    public void TestAnimation() => ForDevelopers(() => RefreshShieldVal(Chance.ForLooks.Range(0, 1000)));
}
