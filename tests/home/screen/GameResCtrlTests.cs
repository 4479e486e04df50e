namespace Pip.Tests;

public sealed class GameResCtrlTests : HomeScreenTest
{
    const string PanelsBar = """
        <Object Name="Bar" Active="false">
          <GameResCtrl EnableDiamondAdd="true" forceNotShowAdvPoint="false"/>
          <Object Name="ButtonIconDiamond" At="0 300" Size="100"><Button/><Image Name="Face"><Image Name="Plus"/></Image></Object>
          <Object Name="AdvertPoints"><Object Name="ButtonIconAdvPoint"><Button/></Object></Object>
        </Object>
        """;

    [Theory]
    [InlineData(ItemConf.Coin, "TextCoin", 200)]
    [InlineData(ItemConf.Money, "TextDiamond", 50)]
    [InlineData(ItemConf.Hp, "TextTiLi", 60)]
    [InlineData(ItemConf.SoulStone, "TextSoulStone", 10)]
    [InlineData(ItemConf.AdvPoint, "TextAdvPoint", 0)]
    public void A_gain_counts_up_when_its_icons_land_and_a_loss_drops_out_at_once(int currency, string text, int owned)
    {
        Grant(currency, 1_234_567);
        Assert.Equal($"{owned}", Game.Advance(.2).TextOf(text));
        Game.WaitUntil(() => Game.TextOf(text) != $"{owned}");
        Assert.NotEqual($"{owned + 1_234_567}", Game.TextOf(text));
        Assert.Equal($"{owned + 1_234_567}", Game.Advance(1).TextOf(text));

        Spend(currency, 30);
        Assert.Equal($"{owned + 1_234_537}", Game.Advance(.3).TextOf(text));
        Assert.Equal("-30", Game.TextOf("TextSubTransform"));
    }

    [Fact]
    public void What_is_spent_while_a_gain_is_in_the_air_stays_spent()
    {
        Grant(ItemConf.Coin, 100);
        Game.Advance(.15);
        Spend(ItemConf.Coin, 30);

        Assert.Equal("270", Game.Advance(3).TextOf("TextCoin"));
    }

    [Fact]
    public void After_a_reconnection_it_shows_what_the_server_has_now()
    {
        var coins = new ProtoItemInfo { Id = 1, ItemType = ItemCategoryConf.Item, ItemId = ItemConf.Coin, TotalCount = 7 };
        new StandInServer().Push(new ProtoPlayerWarehouseRes { Items = { coins } });
        EventManager.FireEvent(ZolmEvent.PlayerDataReadyForReconnectToServer);

        Assert.Equal(["0", "7", "0", "0", "0"], Game.Texts("CurrencyBar"));
    }

    [Fact]
    public void On_another_screen_the_diamond_has_no_plus_and_explains_itself()
    {
        var bar = Game.Show(PanelsBar).GetComponent<GameResCtrl>()!;
        Game.Tap("Bar/ButtonIconDiamond").Advance(.5);

        Assert.Equal(Text("item_description_2"), Hint);
        Assert.Equal((false, true), (Game.IsShown("Bar/Plus"), Game.IsShown("CurrencyBar/ButtonIconDiamond/Plus")));
        Assert.True(bar.IsItemIdAbleToFlyIn(ItemConf.Money, ignoreActive: false));
        Assert.False(bar.IsItemIdAbleToFlyIn(ItemConf.Coin, ignoreActive: true));
    }

    [Fact]
    public void A_panel_overrules_the_edition_even_before_its_bar_has_woken()
    {
        var shown = Game.Show($"<Object>{PanelsBar}</Object>");
        var bar = shown.GetComponentInChildren<GameResCtrl>(includeInactive: true)!;
        bar.SetShowAdvPointState(false);
        bar.SceneObject.SetActive(true);

        Assert.True(AppSetting.IsEnablePureIAA());
        Assert.False(bar.IsItemIdAbleToFlyIn(ItemConf.AdvPoint, ignoreActive: false));
        Assert.True(bar.IsItemIdAbleToFlyIn(ItemConf.AdvPoint, ignoreActive: true));
    }
}
