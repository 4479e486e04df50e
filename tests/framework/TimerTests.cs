namespace Pip.Tests;

public sealed class TimerTests : EngineTest
{
    readonly List<string> ran = [];

    [Fact]
    public void What_is_due_runs_in_the_order_of_adding_even_while_the_game_is_paused()
    {
        TimerTask? cancelled = null;
        Time.Scale = 0;
        Timer.Instance.AddTimerTask(.5f, () => ran.Add("slow"));
        Timer.Instance.AddTimerTask(.1f, () => throw new InvalidOperationException("broken"));
        Timer.Instance.AddTimerTask(.1f, () => Timer.Instance.CancelTimerTask(cancelled));
        cancelled = Timer.Instance.AddTimerTask(.1f, () => ran.Add("cancelled"));
        Timer.Instance.AddTimerTask(.1f, () => ran.Add("quick"));
        Timer.Instance.AddTimerTask(1, () => ran.Add("on the dot"));

        World.Step(1);
        Assert.Equal(["slow", "quick"], ran);
        Step(2);
        Assert.Equal(["slow", "quick", "on the dot"], ran);
        Assert.Contains("broken", Assert.Single(Log).Message);
    }

    [Fact]
    public void A_task_that_renews_itself_without_delay_runs_once_a_frame()
    {
        void Renew()
        {
            ran.Add("again");
            if (ran.Count < 100) Timer.Instance.AddTimerTask(-1, Renew);
        }
        Timer.Instance.AddTimerTask(0, Renew);

        Step(3);
        Assert.Equal(3, ran.Count);
    }

    [Fact]
    public void The_timer_is_the_scenes_own_or_is_made_and_does_not_come_back_while_the_game_ends()
    {
        var placed = new SceneObject(nameof(Timer)).AddComponent<Timer>();
        Assert.Same(placed, Timer.Instance);

        Restart();
        var leaver = new SceneObject("Leaver").AddComponent<Leaver>();
        var made = Timer.Instance;
        Assert.NotSame(placed, made);
        Restart();
        Assert.Same(made, leaver.TimerAtTheEnd);
    }

    [Fact]
    public void A_screens_object_of_the_same_name_does_not_take_the_timer_with_it()
    {
        var screen = new SceneObject("Screen");
        _ = new SceneObject(nameof(Timer), screen.Transform);
        Timer.Instance.AddTimerTask(0, () => ran.Add("due"));
        screen.DestroyNow();

        Step();
        Assert.Equal(["due"], ran);
    }

    sealed class Leaver : Component
    {
        public Timer? TimerAtTheEnd { get; private set; }

        protected override void OnDestroy() => TimerAtTheEnd = Timer.Instance;
    }
}
