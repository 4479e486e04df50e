namespace Pip.Tests;

/// <summary>An honest server that leaves out what can go without saying.</summary>
public sealed class SparingServerTests : OnlineTest
{
    [Fact]
    public void An_empty_warehouse_leaves_what_was_earned_here_and_a_later_one_leaves_everything()
    {
        Game.Give(ItemConf.Coin, 500);
        Server.Rules = request =>
            request is PlayerEnterGameReq ? [new PlayerEnterGameResp { PlayerInfo = new() }, new ProtoPlayerWarehouseRes()] : null;
        Game.Restart();
        AwaitHome();
        Assert.Equal("500", Game.TextOf("TextCoin"));

        Receive(new ProtoPlayerWarehouseRes { Items = { Coins(60) } }, new ProtoPlayerWarehouseRes());
        Assert.Equal("560", Game.Advance(3).TextOf("TextCoin"));
    }

    [Fact]
    public void A_change_may_name_its_item_by_the_id_alone()
    {
        var coins = Coins(60);
        coins.Id = 7;
        var change = new ProtoPlayerItemChangedEvent { ItemUniqueId = coins.Id, LatestTotalTimes = 90 };
        Receive(new ProtoPlayerWarehouseRes { Items = { coins } }, new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { change } });
        Assert.Equal("90", Game.Advance(3).TextOf("TextCoin"));
    }

    [Fact]
    public void A_hero_rises_though_the_replies_name_neither_the_level_nor_the_star()
    {
        var hero = new ProtoItemInfo { Id = HeroObjectId, ItemType = ItemCategoryConf.Hero, ItemId = Bruna, TotalCount = 9 };
        Receive(new ProtoPlayerWarehouseRes { Items = { hero, Coins(1000) } });
        UIHeroUpLevel.OpenUI(Bruna);
        Game.Advance(1).Tap("ButtonUpNormal");
        Answer<ProtoDoUpgradeLevelReq>(Risen(level: 1, stars: 0), new ProtoDoUpgradeLevelRes { HeroCode = Bruna });
        Assert.Equal("Level 1", Game.TextOf("TextLevelNow"));

        UIHeroUpStar.OpenUI(Bruna);
        Game.Advance(1).Tap("ButtonUpStarNormal");
        Answer<ProtoDoUpgradeStarLevelReq>(Risen(level: 1, stars: 1), new ProtoDoUpgradeStarLevelRes { HeroCode = Bruna });
        Assert.True(Game.Advance(2).IsShown("Earned1") && Game.IsShown("UIHeroUpStar/StarCtrl1/Lit"));

        static ProtoPlayerItemChangedNotifyRes Risen(int level, int stars) => new()
        {
            ChangedEvent =
            {
                new ProtoPlayerItemChangedEvent
                {
                    ItemUniqueId = HeroObjectId,
                    LatestTotalTimes = 9,
                    HeroAttrInfo = new() { GeneralLevel = level, StarLevel = stars },
                },
            },
        };
    }

    [Fact]
    public void A_new_frame_and_title_come_without_a_new_head()
    {
        Receive(new ProtoChangePlayerHeadImgRes { HeadFrameItemId = "22", ChenHaoItemId = "62" });
        Assert.Equal(("1001", "22", "62"), (Role.MyRole.head, Role.MyRole.headFrame, Role.MyRole.chenHao));
    }
}
