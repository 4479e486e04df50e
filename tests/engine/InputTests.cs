namespace Pip.Tests;

public sealed class InputTests : ScreenTest
{
    [Fact]
    public void A_release_is_up_then_click_or_end_drag()
    {
        var events = ShowRecorder().Events;

        Game.PressAt(Point(0, 0)).MoveTo(Point(10, 0)).Release();
        Assert.Equal(["down", "up", "click"], events);

        events.Clear();
        Game.Drag("Item", by: new Vector2(60, 0));
        Assert.Equal(["down", "begin", "drag", "up", "end"], events.Distinct());
    }

    [Theory]
    [InlineData("hidden")]
    [InlineData("destroyed")]
    [InlineData("pointer lost")]
    [InlineData("release missing")]
    public void A_drag_that_began_ends_once(string how)
    {
        var item = ShowRecorder();
        Game.Press("Item").MoveTo(Point(400, 0));
        if (how == "hidden") item.SceneObject.SetActive(false);
        if (how == "destroyed") item.SceneObject.DestroyNow();
        if (how == "pointer lost") Game.World.Input.LosePointer();
        if (how == "release missing") Game.World.Input.PressPointer(Point(400, 0));

        Game.Step();
        Assert.False(Pointer.IsDragging);
        Game.Release();
        Assert.Equal(["down", "begin", "up", "end"], item.Events.Where(name => name != "drag"));
    }

    [Fact]
    public void A_tap_within_one_frame_counts_and_is_seen_by_code_that_polls()
    {
        Show("""<Button Name="Go" Size="200"/>""");
        var clicks = Clicks();
        Game.World.Input.PressPointer(Point(0, 0));
        Game.World.Input.ReleasePointer(Point(0, 0));

        Game.Step();
        Assert.True(Pointer.WentDown && Pointer.IsHeld);
        Game.Step();
        Assert.True(Pointer.WentUp && !Pointer.IsHeld && !Pointer.WentDown);
        Assert.Equal(["Go"], clicks);
    }

    [Fact]
    public void Clicks_that_come_faster_than_frames_keep_nobody_waiting()
    {
        Show("""<Button Name="Go" Size="200"/><Button Name="Close" Size="200" At="0 600"/>""");
        var clicks = Clicks();
        for (var click = 0; click < 600; click++)
        {
            Game.World.Input.PressPointer(Point(0, 0));
            Game.World.Input.ReleasePointer(Point(0, 0));
        }

        Game.Step(20).Tap("Close");
        Assert.Equal("Close", clicks[^1]);
        Assert.InRange(clicks.Count, 5, 15);
    }

    [Fact]
    public void A_press_stays_with_its_control_until_the_finger_leaves_it()
    {
        Show("""<Button Name="Go" Size="200"/><Button Name="Cover" Size="400" At="0 600"/>""");
        var clicks = Clicks();

        Game.Press("Go").MoveTo(Point(0, 600)).Release();
        Assert.Empty(clicks);

        Game.Press("Go").Find("Cover").Transform.AnchoredPosition = default;
        Game.Release();
        Assert.Equal(["Go"], clicks);
    }

    [Theory]
    [InlineData("""<Button Name="Over" Size="200"/>""", "Over")]
    [InlineData("""<Button Name="Over" Size="200" Interactable="false"/>""", null)]
    [InlineData("""<Button Name="Over" Size="200" Enabled="false"/>""", "Under")]
    [InlineData("""<Image Size="200"/>""", "Under")]
    [InlineData("""<Image Size="200" TakesPointer="true"/>""", null)]
    [InlineData("""<Slider Size="200" Interactable="false"/>""", "Under")]
    [InlineData("""<Object><Canvas OverrideSorting="true" SortingOrder="-1"/><Button Name="Over" Size="200"/></Object>""", "Under")]
    [InlineData("""<Object><CanvasGroup TakesPointer="false"/><Button Name="Over" Size="200"/></Object>""", "Under")]
    [InlineData("""<Object Size="100" At="80 0"><RectClip/><Button Name="Over" Size="400"/></Object>""", "Under")]
    [InlineData("""<Button Name="Over" Size="20" At="40 0"/>""", "Over")]
    [InlineData("""<Button Name="Over" Size="200" Scale="0.1" At="50 0"/>""", "Under")]
    [InlineData("""<Button Name="Face" Size="30"/><Button Name="Margin" Size="30" At="35 0"/>""", "Face")]
    public void The_topmost_thing_takes_the_tap(string above, string? clicked)
    {
        Show($"""<Button Name="Under" Margin="0"/>{above}""");
        var clicks = Clicks();
        Game.TapAt(Point(0, 0));
        Assert.Equal(clicked, clicks.SingleOrDefault());
    }

    [Fact]
    public void A_sprite_is_touched_on_its_picture_while_its_touch_area_is_on()
    {
        Show("""<Object Name="Item" Scale="400"><SpriteRenderer Sprite="kit/glow.png"/><TouchArea/></Object>""");
        var area = Game.Find<TouchArea>();
        var edge = Game.Find<SpriteRenderer>().Sprite!.Size.X * 2;

        Assert.Equal(area.Transform, HitTest.At(Point(edge - 2, 0)).Target);
        Assert.Null(HitTest.At(Point(edge + 2, 0)).Target);
        area.Enabled = false;
        Assert.Null(HitTest.At(Point(0, 0)).Target);
    }

    [Fact]
    public void What_comes_unasked_takes_no_click_until_it_can_have_been_seen()
    {
        Show(
            """
            <Button Name="Under" Margin="0"/>
            <Object Name="Window"><MustBeSeen/><Button Name="Go" Size="200"><MustBeSeen/></Button></Object>
            """);
        var clicks = Clicks();
        Game.TapAt(Point(0, 0)).IsUnseen = true;
        Game.Advance(5).IsUnseen = false;
        Game.Hang(5);
        Assert.False(Game.PressAt(Point(0, 0)).Find<Button>("Go").IsPressed);
        Game.Release();
        Game.Advance(.5).TapAt(Point(0, 0));
        Assert.Empty(clicks);
        Game.Advance(.5).TapAt(Point(0, 0));
        Assert.Equal(["Go"], clicks);

        // What answers a click is awaited, and sooner seen.
        UiUtil.Restart(Game.Find("Window"));
        Game.Advance(.4).TapAt(Point(95, 0)).Advance(.1).TapAt(Point(95, 0));
        Assert.Equal(["Go", "Go"], clicks);

        // More has come into view around it.
        Game.Advance(1).Find("Window").GetComponent<MustBeSeen>()!.ComeAnew();
        Game.Advance(.3).TapAt(Point(0, 0));
        Assert.Equal(2, clicks.Count);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("<MustBeSeen WaitsForPause='true'/>", false)]
    public void Quick_clicks_work_only_the_control_that_the_first_has_met_until_another_was_in_view_or_they_pause(string mark, bool isHeard)
    {
        Show($"""<Button Name="Open" Size="200"/><Object Name="Pay" Size="200" Active="false"><Button/>{mark}</Object>""");
        var (clicks, pay) = (0, 0);
        var window = Game.World.Roots.SelectMany(root => root.GetComponentsInChildren<Button>(includeInactive: true)).Last();
        window.Clicked.Add(() => pay++);
        Game.Find<Button>().Clicked.Add(() => window.SceneObject.SetActive(++clicks == 2));

        Game.Click(Point(0, 0), times: 5);
        Assert.Equal((2, 0), (clicks, pay));
        Game.Click(Point(0, 0), times: 10);
        Assert.Equal(isHeard, pay > 0);
        pay = 0;
        Game.Advance(1.1).Click(Point(0, 0), times: 2);
        Assert.Equal((2, isHeard ? 2 : 1), (clicks, pay));

        // However long the press was that has opened it, and wherever it ended.
        (clicks, pay) = (1, 0);
        window.SceneObject.SetActive(false);
        Game.Advance(1.2).PressAt(Point(0, 0)).Advance(1).MoveTo(Point(60, 0)).Release().Click(Point(60, 0), times: isHeard ? 3 : 10);
        Assert.Equal((2, 0), (clicks, pay));
    }

    [Fact]
    public void A_button_knows_when_it_is_hovered_and_pressed_in_a_window_of_any_size()
    {
        Screen.FitInto(new Vector2(900, 640));
        Show("""<Button Name="Go" Size="200" At="300 300"/>""");
        var button = Game.Find<Button>();

        Game.MoveTo(Point(390, 390));
        Assert.True(button.IsHovered && !button.IsPressed);
        Game.Press("Go");
        Assert.True(button.IsPressed);
        Game.Release();
        button.Transform.AnchoredPosition = default;
        Game.Step();
        Assert.False(button.IsHovered || button.IsPressed);
    }

    Recorder ShowRecorder()
    {
        Show("""<TouchArea Name="Item" Size="200"/>""");
        return Game.Find("Item").AddComponent<Recorder>();
    }

    sealed class Recorder : Component, IPressHandler, IDragHandler
    {
        public List<string> Events { get; } = [];

        public void OnPointerDown(PointerEvent pointer) => Events.Add("down");

        public void OnPointerUp(PointerEvent pointer) => Events.Add("up");

        public void OnClick(PointerEvent pointer) => Events.Add("click");

        public void OnBeginDrag(PointerEvent pointer) => Events.Add("begin");

        public void OnDrag(PointerEvent pointer) => Events.Add("drag");

        public void OnEndDrag(PointerEvent pointer) => Events.Add("end");
    }
}
