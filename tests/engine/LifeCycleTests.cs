namespace Pip.Tests;

public sealed class LifeCycleTests : EngineTest
{
    readonly List<string> calls = [];

    [Fact]
    public void One_activation_wakes_all_then_enables_all_parents_first()
    {
        var panel = Dormant("panel", "a", "b");
        Assert.Empty(calls);

        panel.SetActive(true);
        panel.SetActive(true);
        Assert.Equal("panel.wake a.wake b.wake panel.enable a.enable b.enable", TakeCalls());
        Step();
        Assert.Equal("panel.start a.start b.start panel.update a.update b.update", TakeCalls());

        panel.SetActive(false);
        panel.SetActive(true);
        Step();
        Assert.Equal("panel.disable a.disable b.disable panel.enable a.enable b.enable panel.update a.update b.update", TakeCalls());
    }

    [Fact]
    public void A_panel_opened_again_wakes_before_the_old_one_goes_and_starts_before_it_is_drawn()
    {
        var old = Dormant("old");
        old.SetActive(true);
        Step();
        calls.Clear();

        new SceneObject("opener").AddComponent<Probe>().StartTask(Reopen());
        Step();
        Assert.Equal("old.update new.wake new.enable new.start old.disable old.destroy", TakeCalls());

        IEnumerator Reopen()
        {
            yield return null;
            old.Destroy();
            old.CopyTo(null, "new");
        }
    }

    [Fact]
    public void What_is_destroyed_counts_until_the_frame_ends_and_then_reads_as_none_without_throwing()
    {
        var parent = Dormant("parent", "child");
        parent.SetActive(true);
        var child = parent.Transform.GetChild(0).GetComponent<Probe>()!;
        HashSet<Probe> kept = [child];

        child.SceneObject.Destroy();
        Assert.True(child != null && parent.Transform.ChildCount == 1);
        Step();
        Assert.True(child == null && child!.SceneObject == null && parent.Transform.ChildCount == 0);

        calls.Clear();
        child!.SceneObject!.SetActive(false);
        child.SceneObject.SetActive(true);
        child.Transform.SetParent(parent.Transform, keepWorldPlacement: true);
        child.SceneObject.DestroyNow();
        Assert.Empty(calls);
        Assert.Null(child.GetComponent<Probe>());
        Assert.True(kept.Remove(child));
    }

    [Fact]
    public void A_hook_that_throws_is_logged_with_its_path_and_the_others_go_on()
    {
        var panel = Dormant("panel", "bad", "good");
        panel.Transform.Find("bad")!.GetComponent<Probe>()!.Fails = true;
        panel.SetActive(true);
        Step();
        Assert.Contains("good.update", calls);
        Assert.Contains(Log, entry => entry.Type == LogType.Exception && entry.Message.Contains("Update of Probe on panel/bad"));
    }

    [Fact]
    public void Paths_find_only_what_is_active_but_a_parent_finds_all_its_children()
    {
        var panel = Dormant("panel", "row");
        Assert.Null(SceneObject.Find("panel/row"));
        Assert.NotNull(panel.Transform.Find("row"));
        panel.SetActive(true);
        Assert.Same(SceneObject.Find("row"), SceneObject.Find("panel/row"));
        Assert.Equal("panel/row", SceneObject.Find("row")!.Path);
    }

    [Fact]
    public void A_scene_load_spares_kept_objects_and_the_end_of_the_program_spares_none()
    {
        Dormant("gone").SetActive(true);
        var kept = Dormant("kept");
        kept.SetActive(true);
        kept.KeepAcrossScenes();
        calls.Clear();

        World.LoadScene(Template("""<Object Name="Next"><Object Name="Arrived"/></Object>"""));
        Assert.Equal("gone.disable gone.destroy", TakeCalls());
        Assert.Equal(["kept", "Arrived"], World.Roots.Select(root => root.Name));
        Assert.Equal("Next", World.SceneName);

        World.Dispose();
        Assert.Equal("kept.quit kept.disable kept.destroy", TakeCalls());
    }

    SceneObject Dormant(string name, params string[] children)
    {
        var top = new SceneObject(name);
        top.SetActive(false);
        foreach (var member in children.Select(child => new SceneObject(child, top.Transform)).Prepend(top))
            member.AddComponent<Probe>().Calls = new Recorder(calls);
        return top;
    }

    string TakeCalls()
    {
        var taken = string.Join(' ', calls);
        calls.Clear();
        return taken;
    }

    sealed record Recorder(List<string> Lines);

    sealed class Probe : Component
    {
        public Recorder? Calls;
        public bool Fails;

        protected override void OnWake() => Note("wake");
        protected override void OnEnable() => Note("enable");
        protected override void OnStart() => Note("start");
        protected override void OnUpdate() => Note("update");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");
        protected override void OnApplicationQuit() => Note("quit");

        void Note(string hook)
        {
            if (Fails) throw new InvalidOperationException();
            Calls?.Lines.Add($"{Name}.{hook}");
        }
    }
}
