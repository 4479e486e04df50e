/*
 * Plays the damage display with two random numbers, for developers.
 */
namespace Zolm.Logic.Ui;

public sealed partial class BackPackBattlePiBeiCtrl
{
    public void TestAnimation() =>
        AppSetting.ForDevelopers(() => ShowPiBeiDamage(Chance.ForLooks.Range(1, 5), Chance.ForLooks.Range(1, 7)));
}
