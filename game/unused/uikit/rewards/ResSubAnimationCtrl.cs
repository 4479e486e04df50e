/*
 * Tries the effect by calling ShowSubEffect with a fixed 5.
 */
namespace Zolm.Logic.Ui;

public sealed partial class ResSubAnimationCtrl
{
    public void TestAnimation() => ShowSubEffect(5);
}
