namespace Pip.Tests;

public sealed class EventManagerTests : EngineTest
{
    readonly string name = Guid.NewGuid().ToString();
    readonly List<string> heard = [];

    [Fact]
    public void A_fire_calls_those_who_listened_when_it_began()
    {
        void First(EventData data)
        {
            heard.Add("first");
            EventManager.RemoveListener(name, First);
            EventManager.RemoveListener(name, Hear);
            EventManager.AddListener(name, _ => heard.Add("late"));
        }
        EventManager.AddListener(name, First);
        EventManager.AddListener(name, Hear);
        EventManager.AddListener(name, Hear);

        EventManager.FireEvent(name, "a");
        EventManager.FireEvent(name, "b");
        Assert.Equal(["first", "a", "a", "b", "late"], heard);
    }

    [Fact]
    public void An_event_fired_by_a_listener_leaves_the_outer_one_its_parameters()
    {
        EventManager.AddListener(name, data =>
        {
            if (data.Param1 is "outer") EventManager.FireEvent(name, "inner");
        });
        EventManager.AddListener(name, Hear);

        EventManager.FireEvent(name, "outer");
        Assert.Equal(["inner", "outer"], heard);
    }

    [Fact]
    public void A_failing_listener_stops_the_rest_and_reaches_whoever_fired()
    {
        EventManager.AddListener(name, _ => throw new InvalidOperationException());
        EventManager.AddListener(name, Hear);

        Assert.Throws<InvalidOperationException>(() => EventManager.FireEvent(name));
        Assert.Empty(heard);
    }

    [Fact]
    public void A_fire_is_logged_with_its_parameters_only_while_somebody_listens()
    {
        EventManager.AddListener(name, Hear);
        EventManager.FireEvent(name, "背包", new List<(int, bool)> { (1, true) });
        EventManager.RemoveListener(name, Hear);
        EventManager.FireEvent(name);

        var tried = $"#################Try fire event data: {name}";
        Assert.Equal([tried, Log[1].Message, tried], Log.Select(entry => entry.Message));
        Assert.StartsWith("""##################Fire event data: {"Param1":"背包","Param2":[{"Item1":1,"Item2":true}],""", Log[1].Message);
        Assert.Matches($$""","Param5":null,"PooledObjectInstanceId":\d+,"EventType":"{{name}}"}$""", Log[1].Message);
    }

    [Fact]
    public void A_component_that_listens_at_each_visit_hears_an_event_once()
    {
        var screen = new SceneObject("Screen");
        screen.AddComponent<Visited>().Test = this;
        for (var visit = 0; visit < 3; visit++)
        {
            screen.SetActive(false);
            screen.SetActive(true);
        }

        EventManager.FireEvent(name, "a");
        Assert.Equal(["a", "a too"], heard);
        Assert.Equal(4, Log.Count(entry => entry.IsError && entry.Message.Contains($"Visited on Screen already listens to {name}")));
    }

    void Hear(EventData data) => heard.Add($"{data.Param1}");

    sealed class Visited : ComponentBase
    {
        public EventManagerTests? Test;

        protected override void OnEnable()
        {
            if (Test is not { } test) return;
            Listen(test.name, test.Hear);
            Listen(test.name, data => test.heard.Add($"{data.Param1} too"));
        }
    }
}
