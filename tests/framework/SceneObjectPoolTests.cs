namespace Pip.Tests;

public sealed class SceneObjectPoolTests : ServicesTest
{
    const string Spark = "effect/spark";

    readonly List<SceneObject> spawned = [];

    public SceneObjectPoolTests()
    {
        ComponentType.Register(typeof(PooledStandIn));
        Supply(Spark, "<Object><PooledStandIn/></Object>");
    }

    static Transform Parking => WorldSceneObjectPool.Instance.pool.objectPoolRootNode.Transform;

    [Fact]
    public void A_returned_object_rests_and_is_handed_out_again_at_once_without_a_second_init()
    {
        var spark = Spawn();
        var hooks = spark.GetComponent<PooledStandIn>()!.Hooks;
        Game.Step();
        Assert.True(WarPool.Instance.Despawn(spark));
        Assert.False(spark.ActiveSelf);
        spark.SetActive(true);
        Game.Step();

        WarPool.Instance.Spawn(Spark, Keep);
        Assert.Equal([spark, spark], spawned);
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
        var spark = Spawn();
        var copy = spark.CopyTo(null);
        WarPool.Instance.Despawn(spark);
        WarPool.Instance.Despawn(spark);
        Game.Log.ExpectError("Pool back already in pool object");
        Assert.False(WarPool.Instance.Despawn(copy));
        Parking.SceneObject.Destroy();
        Game.Step();

        Assert.True(copy == null);
        Assert.True(Spawn() != null);
    }

    [Fact]
    public void Making_objects_ahead_tops_up_what_is_parked()
    {
        WarPool.Instance.Despawn(Spawn());
        WorldSceneObjectPool.Instance.pool.PreInitPooledSceneObjects(Spark, 4);
        Assert.Equal([false, false, false, false], Parking.Children.Select(child => child.SceneObject.ActiveSelf));

        WarPool.Instance.Destroy(sync: true);
        Game.Step();
        Assert.Equal(0, Parking.ChildCount);
    }

    [Fact]
    public void A_preload_reaches_its_end_even_if_an_asset_is_missing()
    {
        WarPool.Instance.LoadDynamicResources([Spark, "effect/nowhere"]);
        Game.Log.ExpectError("effect/nowhere");
        Assert.Equal(.5f, WarPool.Instance.GetLoadingDynamicResourcesPercentage());

        Game.WaitUntil(() => WarPool.Instance.GetLoadingDynamicResourcesPercentage() == 1);
        Assert.Equal(1, Parking.ChildCount);
    }

    [Fact]
    public void A_countdown_parks_its_object_by_game_time_and_starts_anew_with_each_use()
    {
        Time.Scale = 2;
        Spawn().AddComponent<DelayDestroyToPool>().DelayTime = 3;
        for (var use = 0; use < 2; use++)
        {
            Game.Advance(1.4);
            Assert.True(spawned[0].ActiveSelf);
            Game.Advance(.2);
            Assert.False(spawned[0].ActiveSelf);
            Spawn().SetActive(true);
        }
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

    void Keep(string template, SceneObject made, object[] arguments) => spawned.Add(made);

    SceneObject Spawn()
    {
        var count = spawned.Count;
        WarPool.Instance.Spawn(Spark, Keep);
        Game.WaitUntil(() => spawned.Count > count);
        return spawned[^1];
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
