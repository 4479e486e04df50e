/*
 * Draws a random reward first, then plays the animation, for developers.
 */
namespace Zolm.Logic.Ui.Battle;

public sealed partial class BigTurnTableGroupItemsCtrl
{
    public void Test() => AppSetting.ForDevelopers(() =>
    {
        AllocateRandomReward();
        ShowAnimation(SecondsPerIcon);
    });
}
