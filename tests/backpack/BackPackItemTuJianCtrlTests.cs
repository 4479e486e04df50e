namespace Pip.Tests;

public sealed class BackPackItemTuJianCtrlTests : HomeScreenTest
{
    string Shown => string.Join(' ', Game.Find<BackPackItemTuJianCtrl>().scrollContent
        .GetComponentsInChildren<BackPackItemGeZiCtrl>().Select(item => item.ItemId));

    [Fact]
    public void Filters_count_from_the_refresh_and_what_was_still_loading_stays_away()
    {
        Game.Tap("ButtonMenuTrain").Step().Tap("ButtonItemTypeYaoShui").Tap("ButtonFilterRefresh").Advance(1);
        Assert.Equal("509 508 507 506 505 504 503 502 501", Shown);

        // Without its last choice, a row lets all pass. No supply holds a third level.
        Game.Tap("ButtonItemTypeYaoShui").Tap("ButtonItemTypeFire").Tap("ToggleOnlyShopItem").Advance(.2);
        Assert.Equal("509 508 507 506 505 504 503 502 501", Shown);
        Game.Tap("ButtonFilterRefresh").Advance(1);
        Assert.Equal("332 331 329 328 132 131 114 113 141 140", Shown);

        // Switching off the last of a pair switches the other on.
        Game.Tap("ToggleOnlyShopItem").Tap("ButtonQuality4").Tap("ButtonFilterRefresh").Advance(1);
        Assert.Equal("330", Shown);

        Game.Tap("Item330").WaitFor<UIBackPackItemDescription>();
        Assert.Equal(330, UIBackPackItemDescription.ItemId);
    }

    [Fact]
    public void Each_item_takes_the_first_place_that_it_fits_and_one_too_wide_is_left_out()
    {
        var grid = new CatalogueGrid();
        (int Width, int Height, string Shape)[] items =
            [(3, 1, ""), (2, 1, ""), (1, 1, ""), (6, 1, ""), (2, 2, "1,0|0,-1|1,-1"), (1, 1, "")];

        var anchors = items.Select(item => grid.CalculateInVirtualGeZi(
            new() { SpriteWidth = item.Width, SpriteHeight = item.Height, SpriteTakeUpXYs = item.Shape }));

        Assert.Equal([0, 3, 5, null, 6, 6], anchors.ToList());
        Assert.Equal(3, grid.RowCount);
        Game.Log.ExpectError("Try too much");
    }
}
