namespace Pip.Tests;

public sealed class WidgetTests : ScreenTest
{
    public WidgetTests() => ComponentType.Register(typeof(Tally));

    [Fact]
    public void A_listener_that_throws_is_logged_and_the_others_still_hear()
    {
        Show("""<Button Name="Go" Size="200"/>""");
        var button = Game.Find<Button>();
        button.Clicked.Add(() => throw new InvalidOperationException("broken"));
        button.Clicked.Add(button.Clicked.RemoveAll);
        var clicks = Clicks();

        Game.Tap("Go").Tap("Go");
        Assert.Equal(["Go"], clicks);
        Game.Log.ExpectError("Screen/Go failed: InvalidOperationException: broken");
    }

    [Fact]
    public void A_template_binds_clicks_without_code()
    {
        Show("""
            <Tally/><Object Name="Menu" Active="false"/>
            <Object Name="Go" Size="200"><Button/><OnClick Switch="Menu"/><OnClick Call="Tally.Add" With="3"/></Object>
            """);
        Assert.True(Game.Tap("Go").IsShown("Menu"));
        Assert.False(Game.Tap("Go").IsShown("Menu"));
        Assert.Equal(6, Game.Find<Tally>().Sum);
    }

    [Theory]
    [InlineData("""<Tally/><OnClick Hide="."/>""", "has no Button")]
    [InlineData("""<Tally/><Button/><OnClick Call="Tally.Remove"/>""", "no public operation Remove")]
    [InlineData("""<Tally/><Button/><OnClick Call="Tally.Add" With="many"/>""", "many")]
    [InlineData("""<Button/><OnClick Call="Tally.Add" With="1"/>""", "there is no Tally")]
    public void A_wrong_binding_is_refused_when_the_template_is_read(string components, string fault)
    {
        Show(components);
        Game.Log.ExpectError(fault);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_stays_within_its_ends()
    {
        Show("""<Object Name="Volume" Size="400 40"><Slider/><Object Name="Fill" Margin="0"/></Object>""");
        var slider = Game.Find<Slider>();

        Game.PressAt(Point(-100, 0));
        Assert.Equal(100, slider.Fill!.Width, .01);
        Game.MoveTo(Point(500, 300)).Release();
        Assert.Equal(1, slider.Value);
        slider.Value = float.NaN;
        Assert.False(Game.IsShown("Fill"));
    }

    [Fact]
    public void A_drop_down_opens_over_later_siblings_and_a_tap_beside_it_only_closes_it()
    {
        Show("""
            <Object Name="Language" Size="300 90" At="0 200">
              <Dropdown Options="中文, English"/><Label Name="Caption"/>
              <Object Name="List" Active="false" Size="300 200" At="0 -150">
                <VerticalLayout/>
                <Object Name="Option" Active="false" Size="300 90"><Toggle/><Label/><Object Name="OnMark"/></Object>
              </Object>
            </Object>
            <Button Name="Later" Size="1000 200"/>
            """);
        var clicks = Clicks();
        List<int> changes = [];
        Game.Find<Dropdown>().Changed.Add(changes.Add);

        Game.Tap("Language").Tap("Option1");
        Assert.Equal(["English"], Game.Texts());
        Assert.True(Game.Tap("Language").IsShown("Option1/OnMark"));
        Assert.False(Game.Tap("Option1").IsShown("List"));
        Assert.False(Game.Tap("Language").TapAt(Point(400, 0)).IsShown("List"));
        Assert.Equal([1], changes);
        Assert.Empty(clicks);
    }

    sealed class Tally : Component
    {
        public int Sum { get; private set; }

        public void Add(int amount) => Sum += amount;
    }
}
