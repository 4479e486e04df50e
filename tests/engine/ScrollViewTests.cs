/*
 * Drives a scrolling list by touch and wheel: each test builds a screen, acts on it through Game
 * and reads the position back. ShowRows gives a view 500 high with rows of 100, so n rows leave n
 * * 100 - 500 to scroll. VerticalPosition runs from 1 at the top to 0 at the end, while the
 * content's AnchoredPosition.Y counts the units scrolled away from the top.
 */
namespace Pip.Tests;

public sealed class ScrollViewTests : ScreenTest
{
    [Fact]
    public void A_drag_on_a_button_scrolls_the_list_and_clicks_nothing()
    {
        var list = ShowRows(10);
        var clicks = Clicks();
        Assert.False(Game.CanTap("Row5"));

        var place = Game.PlaceOf("Row2");
        // Row2 is the middle one of the five rows in view, so the finger goes 200 up; of the 500
        // that can be scrolled this is .4, which leaves 1 - .4 = .6.
        Game.Press("Row2").MoveTo(Point(0, 200));
        Assert.False(Game.Find<Button>("Row2").IsPressed);
        // Holding still for half a second takes the speed out of the drag; released at once, the
        // list would glide on past .6.
        Game.Advance(.5).Release().Advance(.1);
        Assert.Equal(.6, list.VerticalPosition, .01);

        Game.TapAt(place).Tap("Row5");
        Assert.Equal(["Row4", "Row5"], clicks);
    }

    [Fact]
    public void A_flung_list_glides_on_and_a_touch_stops_it_without_a_click()
    {
        var list = ShowRows(100);
        var clicks = Clicks();
        Game.Press("Row3").MoveTo(Point(0, 200)).Release();
        var released = list.VerticalPosition;

        Game.Advance(.2).TapAt(Point(0, 0));
        Assert.True(list.VerticalPosition < released - .02f);
        Assert.False(list.IsMoving);
        Assert.Empty(clicks);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(10)]
    public void A_list_gives_way_softly_at_its_end_and_springs_back(int rows)
    {
        var list = ShowRows(rows);
        Game.Press("Row0").MoveTo(Point(0, -800));
        Assert.InRange(list.Content.AnchoredPosition.Y, -250, -50);

        Game.Release().WaitUntil(() => !list.IsMoving, seconds: 2);
        Assert.Equal(0, list.Content.AnchoredPosition.Y, .1);
        Assert.Equal(1, list.VerticalPosition, .001);
    }

    [Fact]
    public void The_wheel_and_code_scroll_as_far_as_the_ends()
    {
        var list = ShowRows(10);
        Game.TurnWheel("List", -50).Advance(1);
        Assert.Equal(500, list.Content.AnchoredPosition.Y, .1);

        // The new row has had no frame to be laid out in.
        Game.Find("Row0").CopyTo(list.Content);
        list.VerticalPosition = 0;
        // Eleven rows now: 1100 - 500 = 600. A setter that went by the old height would stop at
        // 500.
        Assert.Equal(600, list.Content.AnchoredPosition.Y, .1);
    }

    [Fact]
    public void A_sideways_strip_leaves_an_upright_drag_to_the_list_around_it()
    {
        var list = ShowRows(10, """
            <Object Name="Strip" Size="500 100">
              <ScrollView Content="Wide" Horizontal="true" Vertical="false"/><Object Name="Wide" Anchor="Left" Pivot="Left" Size="900 100"/>
            </Object>
            """);
        var strip = Game.Find<ScrollView>("Strip");

        // The strip can move 400 and the list 600, which gives 200 / 400 = .5 and 1 - 60 / 600 =
        // .9. If either took the stray 10 of the other's drag, it would miss by more than the
        // tolerance.
        Game.Drag("Strip", by: new Vector2(-200, 10)).Drag("Strip", by: new Vector2(10, 60));
        Assert.Equal(.5, strip.HorizontalPosition, .01);
        Assert.Equal(.9, list.VerticalPosition, .01);
    }

    [Fact]
    public void Content_that_fits_rests_where_its_pivot_says()
    {
        Show("""<Object Size="500"><ScrollView Horizontal="true"/><Object Name="Content" Size="100" Pivot="Bottom" At="70 0"/></Object>""");
        Game.Advance(1);
        // The content's pivot, its bottom middle, rests on the same point of the view, 250 below
        // the centre, and the 70 is dropped.
        Assert.Equal(new Vector2(0, -250), Vector2.Round(Game.Find("Content").Transform.AnchoredPosition));
    }

    ScrollView ShowRows(int count, string first = "")
    {
        var rows = string.Concat(Enumerable.Range(0, count).Select(row => $"""<Button Name="Row{row}" Size="500 100"/>"""));
        Show($"""
            <Object Name="List" Size="500">
              <ScrollView/><RectClip/>
              <Object Name="Content" Anchor="AlongTop" Pivot="Top"><VerticalLayout/><SizeFitter Vertical="true"/>{first}{rows}</Object>
            </Object>
            """);
        return Game.Find<ScrollView>();
    }
}
