/*
 * Checks two shop widgets that show or hide their children by shared state: a struck-out old
 * price, and a red line over adverts. The tests write that state straight into the pay table,
 * AppSetting or the mock database, then read what is on screen.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed partial class SmallWidgetTests : ScreenKitTest
{
    [Theory]
    [InlineData(true, "100")]
    [InlineData(false, "$ 4.99")]
    public void An_old_price_is_in_the_currency_of_the_edition_and_hides_where_there_is_none(bool isAdvertsOnly, string shown)
    {
        const int starterPackage = 26;
        // Both old prices are set on the shared row, so the edition flag alone decides which one
        // is shown.
        var offer = PayItemConfTable.Instance.Dict[starterPackage];
        (offer.AdvPointPriceOldDisplay, offer.PayPriceOldDisplay) = ("100", "4.99");
        AppSetting.Instance!.enablePureIAA = isAdvertsOnly;
        var label = Game.Show("""
            <Object Name="OldPrice">
              <ShopItemPriceOldCtrl/>
              <MultiForOneObject objects="TextCurrencySymbal, Points"/>
              <Label Name="TextCurrencySymbal"/>
              <Image Name="Points"/>
              <Label Name="TextPriceOld"/>
            </Object>
            """).GetComponent<ShopItemPriceOldCtrl>()!;

        label.SetOldPrice(-1);
        Assert.False(Game.IsShown("OldPrice"));
        // The same label was just hidden by the unknown id -1, so a valid id must bring it back.
        // "$ 4.99" is two labels joined by a space; with points, the picture replaces the symbol
        // and only "100" is left.
        label.SetOldPrice(starterPackage);
        Assert.Equal(shown, string.Join(' ', Game.Step().Texts("OldPrice")));
        Assert.Equal(isAdvertsOnly, Game.IsShown("Points"));
    }

    [Fact]
    public void An_advert_is_struck_out_only_once_the_player_has_bought_them_off()
    {
        Game.Show("""<Object><AdvNoAdvRedLineCtrl/><Image Name="redLineGo"/></Object>""");
        Assert.False(Game.IsShown("redLineGo"));
        // The purchase comes while the widget is already on screen, so it must notice the change
        // within one step.
        MockDb.ChangePlayer(player => player.EnableNoAds = true);
        Assert.True(Game.Step().IsShown("redLineGo"));
    }
}
