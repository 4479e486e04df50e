namespace Pip.Tests;

public sealed partial class SceneObjectPoolTests : ServicesTest
{
    const string Spark = "effect/spark";

    public SceneObjectPoolTests()
    {
        ComponentType.Register(typeof(PooledStandIn));
        Supply(Spark, "<Object><PooledStandIn/></Object>");
    }

    static Transform Parking => WorldSceneObjectPool.Instance.pool.objectPoolRootNode.Transform;

    [Fact]
    public void A_returned_object_rests_and_is_handed_out_again_at_once_without_a_second_init()
    {
        var spark = Spawn(Spark);
        var hooks = spark.GetComponent<PooledStandIn>()!.Hooks;
        Game.Step();
        Assert.True(WarPool.Instance.Despawn(spark));
        Assert.False(spark.ActiveSelf);
        spark.SetActive(true);
        Game.Step();

        var frame = Time.FrameCount;
        Assert.Same(spark, Spawn(Spark));
        Assert.Equal(frame, Time.FrameCount);
        Game.Step();
        Assert.Equal(["spawn", "init", "update", "reset", "spawn", "update"], hooks);
    }

    [Fact]
    public void Requests_that_wait_for_one_load_get_an_object_each_in_order()
    {
        List<int> served = [];
        foreach (var number in (int[])[0, 1, 2]) WorldSceneObjectPool.Instance.pool.SpawnOrFail(Spark, _ => served.Add(number));
        Game.Step(10);

        Assert.Equal([0, 1, 2], served);
        Assert.Equal(3, Parking.ChildCount);
    }

    [Fact]
    public void A_second_return_is_refused_and_a_lost_or_foreign_object_is_never_handed_out()
    {
        var spark = Spawn(Spark);
        var copy = spark.CopyTo(null);
        WarPool.Instance.Despawn(spark);
        WarPool.Instance.Despawn(spark);
        Game.Log.ExpectError("Pool back already in pool object");
        Assert.False(WarPool.Instance.Despawn(copy));
        Parking.SceneObject.Destroy();
        Game.Step();

        Assert.True(copy == null);
        Assert.True(Spawn(Spark) != null);
    }

    [Fact]
    public void A_countdown_parks_its_object_by_game_time_and_starts_anew_with_each_use()
    {
        Time.Scale = 2;
        var spark = Spawn(Spark);
        spark.AddComponent<DelayDestroyToPool>().DelayTime = 3;
        for (var use = 0; use < 2; use++)
        {
            Game.Advance(1.4);
            Assert.True(spark.ActiveSelf);
            Game.Advance(.2);
            Assert.False(spark.ActiveSelf);
            Spawn(Spark).SetActive(true);
        }
    }

    [Theory]
    [InlineData("effects/absent", "effects/absent")]
    [InlineData("", "invalid asset path")]
    public void Whoever_must_have_an_answer_hears_once_of_a_template_that_cannot_be_loaded(string template, string error)
    {
        List<SceneObject?> answers = [];
        WorldSceneObjectPool.Instance.pool.SpawnOrFail(template, answers.Add);
        Game.Step(10).Log.ExpectError(error);
        Assert.Equal([null], answers);
    }

    [Fact]
    public void A_countdown_that_is_cut_short_parks_its_object_and_one_that_is_destroyed_leaves_it()
    {
        var (parked, kept) = (Spawn(Spark), Spawn(Spark));
        parked.AddComponent<DelayDestroyToPool>().DestroyNow();
        kept.AddComponent<DelayDestroyToPool>().Destroy();
        Game.Advance(3);

        Assert.True(kept.ActiveSelf && kept.GetComponent<DelayDestroyToPool>() == null);
        Assert.Same(parked, Spawn(Spark));
    }

    [Fact]
    public void An_object_that_its_parent_gives_back_while_it_is_destroyed_still_works()
    {
        var spark = Spawn(Spark);
        var wearer = new SceneObject("Monster").AddComponent<Wearer>();
        spark.Transform.SetParent(wearer.Transform, keepWorldPlacement: false);
        wearer.SceneObject.DestroyNow();

        Assert.Same(spark, Spawn(Spark));
        spark.SetActive(true);
        Assert.True(spark.GetComponent<PooledStandIn>()!.IsRunning);
    }

    sealed class Wearer : Component
    {
        protected override void OnDestroy() => WarPool.Instance.Despawn(Transform.GetChild(0).SceneObject);
    }

    sealed class PooledStandIn : PooledEntityComponent
    {
        public List<string> Hooks { get; } = [];

        public override void OnSpawnFromPool()
        {
            base.OnSpawnFromPool();
            Hooks.Add("spawn");
        }

        protected override void OnInit() => Hooks.Add("init");
        protected override void OnUpdate() => Hooks.Add("update");
        protected override void OnReset() => Hooks.Add("reset");
    }
}
