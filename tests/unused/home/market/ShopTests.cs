namespace Pip.Tests;

public sealed partial class ShopTests
{
    [Fact]
    public void Without_the_developer_switch_nothing_bought_can_be_forgotten()
    {
        Buy(PayItemConf.NoAdsPackage);
        (Player.EnableNoForcedAds, Player.EnableBattlePass) = (true, true);
        PanelHomeShopCtrl.Test1();
        UIShopNoAdsPackage.Test1();
        UIShopNoForcedAdsPackage.Test1();
        UIBattlePass.Test1();

        ComeHome();
        Assert.True(Player is { EnableNoAds: true, EnableNoForcedAds: true, EnableBattlePass: true } && !Game.IsShown("ButtonNoAds"));
    }
}
