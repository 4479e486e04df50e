using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed partial class LocalShopTests
{
    [Fact]
    public void All_counts_can_be_forgotten()
    {
        Buy(PayItemConf.PayDiamondAdv);
        Assert.NotEmpty(Counts());
        MockPlayerDataService.ClearPlayerAllShopBuyData();
        Assert.Empty(Counts());
    }
}
