namespace Pip.Tests;

public sealed class ScrollViewNevigationTests
{
    [Theory]
    [InlineData(2000, -1200, 0)]
    [InlineData(2000, -1900, -100)]
    [InlineData(400, -300, -100)]
    public void It_centres_an_item_as_far_as_the_page_can_scroll(int pageHeight, int itemAt, int endsAt)
    {
        using var game = HeadlessGame.Empty();
        var page = game.Show($"""
            <Object Size="400">
              <ScrollView/><ScrollViewNevigation/>
              <Object Name="Content" Anchor="AlongTop" Pivot="Top" Size="0 {pageHeight}">
                <Object Name="Item" Anchor="Top" At="0 {itemAt}" Size="100"/>
              </Object>
            </Object>
            """).GetComponent<ScrollViewNevigation>()!;
        var item = game.Find("Item").Transform;

        page.ScrollTo(item);
        game.Advance(1);

        var place = item.BoundsIn(page.Transform).Center;
        Assert.Equal((0, endsAt), (MathF.Round(place.X), MathF.Round(place.Y)));
    }
}
