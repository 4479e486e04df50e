/*
 * Tries out the click hint at the resting place, with y 0.
 */
namespace Zolm.Logic.Ui;

public sealed partial class GuideClickFingerCtrl
{
    public void Test() => ShowFingerClickHintAnimation(new Vector3(restingPlace, 0));
}
