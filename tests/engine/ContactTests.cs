namespace Pip.Tests;

public sealed class ContactTests : ScreenTest
{
    // An L of three cells of 200, whose upper right cell is free.
    const string Hook = """<TriggerCollider Boxes="-200 -200 400 200"/><TriggerCollider Boxes="-200 0 200 200"/>""";

    static ContactTests() => ComponentType.Register(typeof(Toucher));

    [Theory]
    [InlineData("""At="100 100" """, false)] // in the free corner, touching two sides
    [InlineData("""At="99 100" """, true)]
    [InlineData("""At="100 100" Angle="45" """, true)]
    [InlineData("""At="290 90" Angle="45" """, false)] // only their bounds meet
    [InlineData("""At="-100 0" Scale="-1 1" """, true)]
    [InlineData("""Scale="0" """, false)]
    [InlineData("""><ContactSpace/""", false)]
    public void Boxes_overlap_by_their_shapes(string placement, bool overlaps)
    {
        Show($"""<Object Name="Hook">{Hook}<Toucher/></Object><Object Name="Box" Size="200" {placement}><TriggerCollider/></Object>""");
        Game.Step(2);
        Assert.Equal(overlaps, Game.FindAll<Toucher>().Single().Heard.Contains("begin Box"));
    }

    [Theory]
    [InlineData("moved")]
    [InlineData("disabled")]
    [InlineData("hidden")]
    [InlineData("destroyed")]
    public void A_contact_begins_once_stays_in_order_and_ends_with_the_next_step(string how)
    {
        Show($"""
            <Object Name="Hook">{Hook}<Toucher/></Object>
            <Object Name="Late" At="900 0" Size="100"><TriggerCollider/></Object>
            <Object Name="Early" Size="100"><TriggerCollider/><Toucher/></Object>
            """);
        var (hook, early) = (Game.FindAll<Toucher>().First(), Game.FindAll<Toucher>().Last());
        Game.Step(2);
        SceneObject.Find("Late")!.Transform.AnchoredPosition = new Vector2(-150, 150);
        Game.Step(4);
        Assert.Equal(["begin Early", "begin Late"], hook.Heard.Where(heard => !heard.StartsWith("stay")));
        Assert.Equal(["stay Early", "stay Late"], hook.Heard[^2..]);

        hook.Heard.Clear();
        if (how == "moved") early.Transform.AnchoredPosition = new Vector2(100);
        if (how == "disabled") early.GetComponent<TriggerCollider>()!.Enabled = false;
        if (how == "hidden") early.SceneObject.SetActive(false);
        if (how == "destroyed") early.SceneObject.DestroyNow();
        Assert.Empty(hook.Heard);
        Game.Step(4);
        Assert.Equal(["end Early"], hook.Heard.Where(heard => heard != "stay Late"));
        Assert.Equal(how != "destroyed", early.Heard[^1] == "end Hook");
    }

    [Fact]
    public void The_pointer_meets_a_collider_by_its_boxes_and_a_trigger_hands_the_events_on()
    {
        Show($"""
            <Button Name="Neighbour" At="100 100" Size="200"/>
            <Object Name="Hook">{Hook}<Toucher/><EventTrigger Click="Toucher.Click" Drag="Toucher.Drag"/></Object>
            """);
        var (clicks, hook) = (Clicks(), Game.FindAll<Toucher>().Single());
        hook.GetComponent<EventTrigger>()!.Add(PointerEventKind.Down, _ => hook.Heard.Add("down"));

        Game.PressAt(Point(20, 20)).Release();
        Game.PressAt(Point(-20, 20)).Release();
        Game.PressAt(Point(150, -20)).MoveTo(Point(300, 0)).Release();
        Assert.Equal(["Neighbour"], clicks);
        Assert.Equal(["down", "click", "down", "drag"], hook.Heard[..4]);
    }

    sealed class Toucher : Component, IContactHandler
    {
        public List<string> Heard { get; } = [];

        public void Click() => Heard.Add("click");

        public void Drag(PointerEvent pointer) => Heard.Add(pointer.Delta == default ? "still" : "drag");

        public void OnContactBegin(SceneObject other) => Heard.Add($"begin {other.Name}");

        public void OnContactStay(SceneObject other) => Heard.Add($"stay {other.Name}");

        public void OnContactEnd(SceneObject other) => Heard.Add($"end {other.Name}");
    }
}
