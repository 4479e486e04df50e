namespace Pip.Tests;

public sealed partial class SceneObjectPoolTests
{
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
}
