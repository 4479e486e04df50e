using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

public sealed partial class UIShopNoForcedAdsPackage
{
    /// <summary>For developers: brings those adverts back.</summary>
    public static void Test1()
    {
        if (AppSetting.IsEnableDevGmDebug()) MockDb.ChangePlayer(player => player.EnableNoForcedAds = false);
    }
}
