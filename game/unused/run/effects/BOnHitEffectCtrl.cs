using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class BOnHitEffectCtrl
{
    public void Test() => ForDevelopers(() => NewEffect(testEffectName, testPos));

    public void Test2() => ForDevelopers(() => ShowXiXueEffect(testPos, testToPos));
}
