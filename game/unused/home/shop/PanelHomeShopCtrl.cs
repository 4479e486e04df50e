using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

public sealed partial class PanelHomeShopCtrl
{
    /// <summary>For developers: forgets every purchase.</summary>
    public static void Test1()
    {
        if (AppSetting.IsEnableDevGmDebug()) MockPlayerDataService.ClearPlayerAllShopBuyData();
    }

    /// <summary>Hides the weapons' title, and the block of the piggy banks, while they have nothing to offer.</summary>
    public void CheckGroupDataVisible()
    {
        GroupWeaponPackageTitleGo.SetActive(OffersAnything(GroupWeaponPackageRootGo));
        GroupCapBonusPackageRootGo.SetActive(OffersAnything(GroupCapBonusPackageRootGo));

        static bool OffersAnything(SceneObject group) => group.Transform.Children.Any(slot => slot.SceneObject.ActiveSelf);
    }
}
