/*
 * Loads eight sample rewards, cut at the semicolons into one string each.
 */
namespace Zolm.Logic.Ui;

public sealed partial class RewardItemsCtrl
{
    public void Test() => LoadRewards(
        "101:1:100;101:2:30;101:5:30;101:1101:3:100;101:1102:3:100;101:1103:3:100;101:1104:3:100;101:1105:3:100".Split(';'));
}
