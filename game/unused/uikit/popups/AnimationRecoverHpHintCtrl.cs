/*
 * Tries the recovery effect with a random value, by way of ForDevelopers.
 */
using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Animation;

public sealed partial class AnimationRecoverHpHintCtrl
{
    public void Test() => ForDevelopers(() => ShowRecoverHpValEffect(Chance.ForLooks.Range(1, 20)));
}
