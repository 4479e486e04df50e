namespace Pip.Tests;

/// <summary>Hooks that change the tree, or fail, while the engine is walking it.</summary>
public sealed class UnrulyHookTests : EngineTest
{
    readonly List<string> calls = [];

    [Fact]
    public void Nothing_is_half_destroyed_when_hooks_move_objects_in_and_out_of_a_dying_tree()
    {
        var (panel, stranger) = (Make("panel"), Make("stranger"));
        var (saved, late) = (Make("saved", panel), Make("late", panel));
        saved.Disabled = () => saved.Transform.SetParent(null, keepWorldPlacement: false);
        late.Destroyed = () =>
        {
            late.Transform.SetParent(null, keepWorldPlacement: false);
            stranger.Transform.SetParent(panel.Transform, keepWorldPlacement: false);
        };

        panel.SceneObject.DestroyNow();

        Assert.Equal(["panel.destroy", "late.destroy", "stranger.destroy"], calls.Where(call => call.EndsWith("destroy")));
        Assert.True(late == null && stranger == null && saved.IsRunning);
        Assert.Equal(["saved"], World.Roots.Select(root => root.Name));
        Assert.True(new SceneObject("afterwards", panel.Transform) == null);
    }

    [Fact]
    public void A_child_that_takes_its_parent_with_it_leaves_no_hook_unheard()
    {
        var panel = Make("panel");
        var child = Make("child", panel);
        child.SceneObject.AddComponent<Unruly>().Calls = calls;
        child.Destroyed = panel.SceneObject.DestroyNow;

        child.SceneObject.DestroyNow();

        Assert.Equal(["child.destroy", "panel.destroy", "child.destroy"], calls);
        Assert.Empty(World.Roots);
    }

    [Fact]
    public void Destroying_a_transform_takes_its_object_and_not_the_frame()
    {
        Make("row").Transform.Destroy();
        Step();
        Assert.Equal(["row.destroy"], calls);
    }

    [Fact]
    public void Enabling_what_is_enabled_does_not_put_its_enable_before_the_wakes()
    {
        var panel = new SceneObject("panel");
        panel.SetActive(false);
        var (first, second) = (panel.AddComponent<Unruly>(), panel.AddComponent<Unruly>());
        var wasRunning = true;
        first.Woken = () => first.Enabled = true;
        second.Woken = () => wasRunning = first.IsRunning;

        panel.SetActive(true);

        Assert.False(wasRunning);
    }

    [Fact]
    public void The_program_ends_although_destroy_hooks_keep_making_objects()
    {
        Make("oldest");
        var made = 0;
        void MakeAnother()
        {
            if (++made < 1000) Make("again").Destroyed = MakeAnother;
        }
        MakeAnother();

        Restart();

        Assert.InRange(made, 2, 999);
        Assert.Contains("oldest.destroy", calls);
    }

    [Fact]
    public void A_listener_of_the_log_that_throws_stops_neither_the_frame_nor_the_other_listeners()
    {
        static void Fail(LogEntry entry) => throw new IOException("The disk is full.");
        var bad = Make("bad");
        bad.Destroyed = () => throw new InvalidOperationException();
        bad.SceneObject.Destroy();
        EngineLog.Written += Fail;
        try
        {
            Step();
        }
        finally
        {
            EngineLog.Written -= Fail;
        }

        Assert.True(bad == null);
        Assert.Single(Log, entry => entry.Message.Contains("Destroy of Unruly on bad"));
    }

    Unruly Make(string name, Component? parent = null)
    {
        var made = new SceneObject(name, parent?.Transform).AddComponent<Unruly>();
        made.Calls = calls;
        return made;
    }

    sealed class Unruly : Component
    {
        public List<string>? Calls;
        public Action? Woken;
        public Action? Disabled;
        public Action? Destroyed;

        protected override void OnWake() => Woken?.Invoke();

        protected override void OnDisable() => Disabled?.Invoke();

        protected override void OnDestroy()
        {
            Calls?.Add($"{Name}.destroy");
            Destroyed?.Invoke();
        }
    }
}
