using static Zolm.Logic.PlayerDataService;

namespace Pip.Tests;

public partial class PlayerDataServiceTests : StandInServerTest
{
    [Fact]
    public void A_stages_rank_list_is_asked_for_until_it_comes_and_again_once_it_has_changed()
    {
        Listen(ZolmEvent.PVEStageRankDataReady);
        Server.Push(new ProtoGetRankDataRes { RankType = (int)RankType.Fc, PveStageCode = "3" });
        Assert.Null(GetPveStageRankData(3));
        Server.Push(new ProtoGetRankDataRes { RankType = (int)RankType.PveStage, PveStageCode = "3" });
        Assert.NotNull(GetPveStageRankData(3));
        Server.Push(new ProtoPlayerEnterRankPVENotify { PveStageCode = 3 });
        Assert.Null(GetPveStageRankData(3));

        var request = new ProtoGetRankDataReq { RankType = 7, PveStageCode = "3", TopCount = 10 };
        Assert.Equal([request, request], Server.Requests);
        Assert.Equal(["PVEStageRankDataReady 3"], Heard);
    }

    [Fact]
    public void The_free_diamonds_last_until_todays_limit_is_bought()
    {
        const int Free = PayItemConf.PayDiamondAdv;
        Use(PayItemConfTable.Of(new PayItemConf { Id = Free, DailyLimitBuyCount = 2 }));
        var bought = new ProtoShopPayItemInfo { Id = Free, DailyBoughtCount = 1, TotalBoughtCount = 8 };
        Server.Push(new ProtoGetShopPayItemDataRes { ShopItem = { bought } });
        Assert.True(HasFreeDiamondToClaim());

        Server.Push(new ProtoBuyShopPayItemRes { Id = Free, DailyBoughtCount = 2, TotalBoughtCount = 9 });
        Server.Push(new ProtoGetShopPayItemDataRes());
        Assert.False(HasFreeDiamondToClaim());
        Assert.Equal(9, GetBoughtCountTotal(Free));
    }
}
