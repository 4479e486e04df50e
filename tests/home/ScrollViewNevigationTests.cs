namespace Pip.Tests;

public sealed class ScrollViewNevigationTests
{
    [Theory]
    [InlineData(2000, -1200, 0)]
    [InlineData(2000, -1900, -100)]
    [InlineData(400, -300, -100)]
    public void The_shop_centres_its_diamonds_as_far_as_the_page_can_scroll(int pageHeight, int diamondsAt, int endsAt)
    {
        using var game = HeadlessGame.Empty();
        var shop = game.Show($"""
            <Object Size="400">
              <PanelHomeShopCtrl ScrollViewContentTransform="Content" ScrollNevigation="."/>
              <ScrollView/><ScrollViewNevigation/>
              <Object Name="Content" Anchor="AlongTop" Pivot="Top" Size="0 {pageHeight}">
                <Object Name="DiamondParentTransform" Anchor="Top" At="0 {diamondsAt}" Size="100"/>
              </Object>
            </Object>
            """).GetComponent<PanelHomeShopCtrl>()!;

        shop.ScrollToDiamondCategory();
        game.Advance(1);

        var place = shop.DiamondParentTransform.BoundsIn(shop.Transform).Center;
        Assert.Equal((0, endsAt), (MathF.Round(place.X), MathF.Round(place.Y)));
    }
}
