namespace Pip.Tests;

public sealed class LayoutTests : ScreenTest
{
    const string Card = """
        <Object Name="Card">
          <HorizontalLayout Padding="10" FitChildren="true"/><Button/>
          <Object Name="Icon" Size="80"/><Object Name="Words"><Label Text="短" Wrap="true"/><LayoutElement Share="1"/></Object>
        </Object>
        """;

    [Fact]
    public void A_row_shares_out_what_is_left_among_those_that_take_part()
    {
        Show("""
            <Object Name="Row" Size="640 100">
              <HorizontalLayout Gap="10" Padding="10"/>
              <Object Name="Badge" Size="30"><LayoutElement Ignore="true"/></Object>
              <Object Name="Fixed" Size="300 40" Pivot="TopRight"/><Object Active="false" Size="50"/>
              <Object Name="One"><LayoutElement Share="1" Height="80"/></Object><Object Name="Two"><LayoutElement Share="2"/></Object>
            </Object>
            """);
        Assert.Equal([Box(305, 35, 30, 30), Box(10, 30, 300, 40), Box(320, 10, 100, 80), Box(430, 50, 200, 0)], BoxesIn("Row"));

        Game.Find("Fixed").Destroy();
        Game.Find("Row").Transform.Width = 330;
        Game.Step();
        Assert.Equal([Box(10, 10, 100, 80), Box(120, 50, 200, 0)], BoxesIn("Row").Skip(1));
    }

    [Fact]
    public void A_grid_takes_as_many_columns_as_fit()
    {
        Show("""
            <Object Name="Grid" Size="220 0">
              <GridLayout CellSize="100 50" Gap="20 10"/><SizeFitter Vertical="true"/><Object/><Object/><Object/>
            </Object>
            """);
        Assert.Equal([Box(0, 0, 100, 50), Box(120, 0, 100, 50), Box(0, 60, 100, 50)], BoxesIn("Grid"));
        Assert.Equal(110, Game.Find("Grid").Transform.Height);
    }

    [Fact]
    public void Nested_groups_follow_a_wrapped_label_within_one_frame_and_shrink_again()
    {
        ShowCards(2);
        var label = Game.Find<Label>();

        label.Text = new string('长', 60);
        Game.Step();
        var height = MathF.Ceiling(label.PreferredHeightAt(400)) + 20;
        Assert.True(height > 200);
        Assert.Equal([Box(0, 0, 500, height), Box(0, height, 500, 100)], BoxesIn("Cards"));

        label.Text = "短";
        Layout.Rebuild(label.Transform);
        Assert.Equal(200, Game.Find("Cards").Transform.Height);
    }

    [Fact]
    public void A_bubble_grows_with_its_text_and_wraps_it_at_its_widest()
    {
        Show("""
            <Object Name="Bubble">
              <VerticalLayout Padding="20" FitChildren="true"/><SizeFitter Horizontal="true" Vertical="true" MaxWidth="400"/>
              <Label Name="Words" Text="你好" Wrap="true"/>
            </Object>
            """);
        var (bubble, label) = (Game.Find("Bubble").Transform, Game.Find<Label>());
        Assert.Equal(label.PreferredWidth + 40, bubble.Width, 1.0);

        label.Text = new string('好', 15);
        Game.Step();
        Assert.Equal((400, 2), (bubble.Width, label.Block.Lines.Count()));
    }

    [Fact]
    public void A_frame_of_a_resting_screen_allocates_nothing()
    {
        ShowCards(100);
        Game.MoveTo(Point(0, 50)).Step(5);

        Assert.Equal(0, Allocation.Of(() => Game.Step(100)));
    }

    static Rect Box(float left, float top, float width, float height) => new(left, top, width, height);

    void ShowCards(int count) => Show($"""
        <Object Name="Cards" Size="500 0">
          <VerticalLayout Stretch="true" FitChildren="true"/><SizeFitter Vertical="true"/>{string.Concat(Enumerable.Repeat(Card, count))}
        </Object>
        """);

    /// <summary>The active children as on paper: from the parent's upper left corner, y down.</summary>
    List<Rect> BoxesIn(string path)
    {
        var parent = Game.Find(path).Transform;
        return [.. parent.Children.Where(child => child.IsRunning).Select(child => child.BoundsIn(parent)).Select(bounds => new Rect(
            Vector2.Round(new Vector2(bounds.Min.X - parent.Rect.Min.X, parent.Rect.Max.Y - bounds.Max.Y)), Vector2.Round(bounds.Size)))];
    }
}
