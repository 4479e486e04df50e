using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

public sealed partial class UIShopNoAdsPackage
{
    /// <summary>For developers: brings the adverts back.</summary>
    public static void Test1()
    {
        if (AppSetting.IsEnableDevGmDebug()) MockDb.ChangePlayer(player => player.EnableNoAds = false);
    }
}
