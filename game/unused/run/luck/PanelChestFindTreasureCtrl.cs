/*
 * Opens the panel with sample items for developers, once with gotDirectly set and once without.
 */
namespace Zolm.Logic.Ui.Battle;

public sealed partial class PanelChestFindTreasureCtrl
{
    public void Test() => AppSetting.ForDevelopers(() => ShowUI(RoundHome, 1, 8, [20002, 20004], gotDirectly: true));

    public void Test2() => AppSetting.ForDevelopers(() => ShowUI(RoundHome, 3, 9, [60001, 60005, 60008], gotDirectly: false));
}
