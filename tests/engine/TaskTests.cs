/*
 * Pins down when tasks run and how they end. A task is an iterator started on a component; what it
 * yields, be it null, a wait, another iterator or a task, says when it goes on. The tests write
 * each step into one list and compare its order after a number of frames. Waiting is the common
 * building block: it notes its name, waits, and notes that it is done.
 */
namespace Pip.Tests;

public sealed class TaskTests : EngineTest
{
    readonly List<string> steps = [];
    readonly Component host;

    public TaskTests() => host = new SceneObject("host").Transform;

    [Fact]
    public void First_steps_run_at_once_nested_ones_too_and_later_steps_once_a_frame()
    {
        var task = host.StartTask(Outer());
        Assert.Equal(["outer", "inner"], steps);
        // One frame is enough for both ends: the outer task goes on as soon as the inner one is
        // done, and a condition that already holds costs no frame.
        Step();
        Assert.Equal(["outer", "inner", "inner done", "outer done"], steps);
        Assert.True(task.IsDone);

        IEnumerator Outer()
        {
            steps.Add("outer");
            yield return Waiting("inner", null);
            yield return new WaitUntil(() => true);
            steps.Add("outer done");
        }
    }

    [Fact]
    public void Equal_waits_end_in_the_order_in_which_they_began_and_only_while_game_time_runs()
    {
        // Both tasks share this one object, so it must not keep the progress of a wait in itself.
        var wait = new WaitForSeconds(.2f);
        host.StartTask(Older());
        Step();
        Time.Scale = 0;
        Step(100);
        Time.Scale = 1;
        // .2 seconds are 12 frames of game time. The 100 frames at scale 0 count for nothing, so
        // after 11 more both still wait.
        Step(11);
        Assert.Equal(["younger", "older"], steps);
        Step();
        Assert.Equal(["younger", "older", "younger done", "older done"], steps);

        IEnumerator Older()
        {
            yield return null;
            // The younger task starts within this step and so begins its wait before the older one
            // does.
            host.StartTask(Waiting("younger", wait));
            yield return Waiting("older", wait);
        }
    }

    [Fact]
    public void Deactivation_stops_a_task_for_good_but_its_step_runs_to_the_next_yield()
    {
        var task = host.StartTask(ClosesItself());
        new SceneObject("other").Transform.StartTask(Waiting("waiter", task));
        Step(3);
        // Being active again does not revive the task, and for the one that waits on it, stopped
        // counts as done.
        Assert.Equal(["waiter", "closed", "waiter done"], steps);

        IEnumerator ClosesItself()
        {
            yield return null;
            host.SceneObject.SetActive(false);
            host.SceneObject.SetActive(true);
            steps.Add("closed");
            yield return null;
            steps.Add("too late");
        }
    }

    [Fact]
    public void A_task_that_fails_is_logged_and_ends_alone()
    {
        var condition = 0;
        // The first check answers false and the next one throws, so the task fails in a later
        // frame and not within StartTask.
        var failing = host.StartTask(Waiting("bad", new WaitUntil(() => condition++ > 0 ? throw new InvalidOperationException() : false)));
        host.StartTask(Waiting("good", null));
        Step(2);
        Assert.True(failing.IsDone);
        Assert.Equal(["bad", "good", "good done"], steps);
        Assert.Single(Log, entry => entry.IsError);
    }

    [Theory]
    [InlineData("stopped")]
    [InlineData("destroyed")]
    [InlineData("failed")]
    [InlineData("quit")]
    public void A_task_that_is_cut_short_lets_go_of_what_it_was_using(string end)
    {
        var file = new MemoryStream();
        var task = host.StartTask(Using());
        if (end == "stopped") task.Stop();
        if (end == "destroyed") host.SceneObject.DestroyNow();
        if (end == "quit") Restart();

        Step();

        Assert.False(file.CanRead);

        IEnumerator Using()
        {
            // The failure or the stop hits the inner iterator, and the outer one has to be
            // disposed as well for its using block to close the file.
            using (file) yield return Waiting("inner", new WaitUntil(() => end == "failed" ? throw new IOException() : false));
        }
    }

    /// <summary>
    /// As an iterator it notes its name when the task first advances it, not when it is called.
    /// </summary>
    IEnumerator Waiting(string name, object? wait)
    {
        steps.Add(name);
        yield return wait;
        steps.Add($"{name} done");
    }
}
