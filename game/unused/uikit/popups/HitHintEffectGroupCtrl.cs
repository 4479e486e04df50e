/*
 * Pops up a random critical number at TestDamagePosTransform, or at the zero position when there
 * is none, converted by BWar.ToUIWorldPos.
 */
using static Zolm.Logic.AppSetting;

namespace ScriptsGame.Util;

public sealed partial class HitHintEffectGroupCtrl
{
    public Transform? TestDamagePosTransform;

    public void TestAnimation() => ForDevelopers(() => ShowPopNum(Chance.ForLooks.Range(3, 300), crit: true,
        PopTextColorType.DamageCritYellow, BWar.ToUIWorldPos(TestDamagePosTransform.OrNull()?.Position ?? default)));
}
