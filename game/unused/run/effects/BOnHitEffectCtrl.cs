using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class BOnHitEffectCtrl
{
    // For developers.
    public string testEffectName = e_heal_once;

    public Vector3 testPos;

    public Vector3 testToPos = new(0, 0, -6);

    public void Test() => ForDevelopers(() => NewEffect(testEffectName, testPos));

    public void Test2() => ForDevelopers(() => ShowXiXueEffect(testPos, testToPos));
}
