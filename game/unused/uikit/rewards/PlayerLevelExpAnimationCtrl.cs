/*
 * Tries the animation by calling RefreshPlayerLevel with 2 and 10.
 */
namespace Zolm.Logic.Ui;

public sealed partial class PlayerLevelExpAnimationCtrl
{
    public void TestAnimation() => RefreshPlayerLevel(2, 10);
}
