namespace Pip.Tests;

public sealed class SceneObjectPoolTests : ServicesTest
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
        List<object> served = [];
        for (var i = 0; i < 3; i++) WarPool.Instance.Spawn(Spark, (_, _, arguments) => served.Add(arguments[0]), i);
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
    public void Making_objects_ahead_tops_up_what_is_parked()
    {
        WarPool.Instance.Despawn(Spawn(Spark));
        WorldSceneObjectPool.Instance.pool.PreInitPooledSceneObjects(Spark, 4);
        Assert.Equal([false, false, false, false], Parking.Children.Select(child => child.SceneObject.ActiveSelf));

        WarPool.Instance.Destroy(sync: true);
        Game.Step();
        Assert.Equal(0, Parking.ChildCount);
    }

    [Fact]
    public void A_preload_makes_the_numbers_named_first_and_reaches_its_end_even_if_an_asset_is_missing()
    {
        WarPool.Instance.PreInitPools(new Dictionary<string, int> { [Spark] = 3 });
        WarPool.Instance.PreInitPools(new Dictionary<string, int> { [Spark] = 9 });
        Assert.Equal(50, DataObjectPool.SafeGetPool<UnitData>().Size());

        WarPool.Instance.LoadDynamicResources([Spark, "effect/nowhere"]);
        Game.Log.ExpectError("effect/nowhere");
        Assert.Equal(.5f, WarPool.Instance.GetLoadingDynamicResourcesPercentage());

        Game.WaitUntil(() => WarPool.Instance.GetLoadingDynamicResourcesPercentage() == 1);
        Assert.Equal(3, Parking.ChildCount);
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

    [Theory]
    [InlineData(PoolInflationType.INCREMENT, 1)]
    [InlineData(PoolInflationType.DOUBLE, 4)]
    public void A_template_pool_keeps_its_last_copy_and_grows_from_it(PoolInflationType growth, int parkedAfterGrowing)
    {
        var cell = new SceneObject("Cell");
        var pools = ZolmTemplatePool.Instance;
        pools.InitPool(cell, 3, growth);
        var parking = pools.Transform.Find("CellPool")!;
        Assert.Equal(4, parking.ChildCount);

        var taken = Enumerable.Range(0, 4).Select(_ => pools.GetObjectFromPool(cell, autoActive: true)!).ToList();
        Assert.Equal(parkedAfterGrowing, parking.Children.Count(child => !child.SceneObject.ActiveSelf));
        pools.ReturnObjectToPool(taken[0]);
        Assert.Same(taken[0], pools.GetObjectFromPool(cell, autoActive: false));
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
