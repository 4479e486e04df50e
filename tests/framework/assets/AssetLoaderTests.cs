namespace Pip.Tests;

public class AssetLoaderTests : BundleTest
{
    // Longer than a released loader can live.
    const int FreeingFrames = 21 * 60;

    public AssetLoaderTests()
    {
        Pack(Shipped, "a/x.txt=x", "a/y.txt=y", "b/z.txt=z", "base/w.txt=w", "a>base", "b>base", "b>absent");
        Initialize();
    }

    [Fact]
    public void Requests_for_one_path_share_a_load_and_are_called_back_in_order_with_their_own_arguments()
    {
        List<string> heard = [];
        void Hear(AbstractResourceLoader loader, object? result, object[] args) => heard.Add($"{((TextAsset)result!).Text}{args[0]}");

        var first = AssetLoader.LoadAsync("A/X.txt", Hear, 1)!;
        Assert.Same(first, AssetLoader.LoadAsync<TextAsset>(@"a\x.TXT", Hear, 2));
        Assert.Empty(heard);
        Await(first);
        AssetLoader.LoadAsync("a/x.txt", Hear, 3);
        Assert.Equal(["x1", "x2", "x3"], heard);
        Assert.Equal((3, 1f), (first.RefCount, first.Progress));

        Assert.False(AssetLoader.LoadAsync("a/y.txt")!.IsCompleted);
        Assert.Equal(2 + 1, AssetBundleLoader.Load("a.assetbundle")!.RefCount);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("unknown.txt", null, "Not found asset bundle info")]
    [InlineData("a/absent.txt", "a.assetbundle", "Assert Failed! ")]
    [InlineData("c/x.txt", "absent.assetbundle", "Error Load AssetBundle: absent.assetbundle")]
    [InlineData("c/x.txt", "rubbish.assetbundle", "assetBundle is NULL: rubbish.assetbundle")]
    [InlineData("a/x.txt", null, "holds no Sprite")]
    public void A_load_that_fails_says_why_and_calls_back_once_with_none(string path, string? bundle, string error)
    {
        File.WriteAllText($"{Shipped}/rubbish.assetbundle", "rubbish");
        if (bundle != null) AssetManager.SetAssetLoadBundleInfo(path, bundle);
        List<object?> results = [];

        Await(AssetLoader.LoadAsync<Sprite>(path, (_, result, _) => results.Add(result))!);

        Assert.Equal([null], results);
        Assert.Contains(Errors, message => message.Contains(error));
    }

    [Fact]
    public void A_released_asset_can_be_revived_for_ten_seconds_of_game_time_and_is_then_freed_with_its_bundle()
    {
        var loader = Await(AssetLoader.LoadAsync(@"a\x.txt")!);
        var asset = loader.Asset!;
        var bundleLoader = AssetBundleLoader.Load("a.assetbundle")!;
        var bundle = bundleLoader.Bundle!;
        bundleLoader.Release();
        loader.Release();
        Step(9 * 60);
        Time.Scale = 0;
        Step(FreeingFrames);
        Time.Scale = 1;
        Assert.Same(loader, AssetLoader.LoadAsync("a/x.txt"));
        Step(2 * FreeingFrames);
        Assert.True(loader.Asset == asset && !asset.IsDestroyed);

        var wasWholeAtItsEvent = false;
        loader.DisposeEvent += () => wasWholeAtItsEvent = loader.ResultObject != null && !asset.IsDestroyed;
        loader.Release();
        Step(3 * FreeingFrames);
        Assert.True(wasWholeAtItsEvent && asset.IsDestroyed);
        Assert.True(bundle.IsUnloaded);
        Assert.Equal("x", TextOf(@"a\x.txt"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_load_released_before_its_end_still_serves_the_next_request()
    {
        var abandoned = AssetBundleLoader.Load("a.assetbundle")!;
        abandoned.Release();
        Await(abandoned);

        Assert.Equal("x", TextOf("a/x.txt"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_release_too_many_is_logged_and_takes_nothing_from_the_next_holder()
    {
        var loader = Await(AssetLoader.LoadAsync("a/x.txt")!);
        loader.Release();
        loader.Release();

        Assert.Equal(3, Errors.Count());
        Assert.Equal(1, AssetLoader.LoadAsync("a/x.txt")!.RefCount);
    }

    [Fact]
    public void A_shared_dependency_stays_while_one_bundle_needs_it_and_a_missing_one_stops_nothing()
    {
        var first = AssetLoader.LoadAsync("a/x.txt")!;
        Assert.Equal("z", TextOf("b/z.txt"));
        var dependency = AssetBundleLoader.Load("base.assetbundle")!;
        dependency.Release();
        Assert.Equal(2, dependency.RefCount);

        first.Release();
        Step(3 * FreeingFrames);
        Assert.True(dependency is { RefCount: 1, Bundle.IsUnloaded: false });
    }

    [Fact]
    public void A_dependency_whose_opening_throws_leaves_nobody_waiting()
    {
        AssetBundleParser.BundleBytesFilter = (name, bytes) => name == "base.assetbundle" ? throw new InvalidDataException() : bytes;
        try
        {
            Assert.Equal("x", TextOf("a/x.txt"));
        }
        finally
        {
            AssetBundleParser.BundleBytesFilter = null;
        }
    }

    [Fact]
    public void Bundles_that_depend_on_each_other_load()
    {
        Pack(Shipped, "a/x.txt=x", "b/y.txt=y", "c/z.txt=z", "a>b", "b>c", "c>a");
        Initialize();

        Assert.Equal(("x", "z"), (TextOf("a/x.txt"), TextOf("c/z.txt")));
    }

    [Fact]
    public void Sixteen_files_are_read_at_once_and_the_others_follow_in_order()
    {
        var names = Enumerable.Range(0, 20).Select(i => $"file{i}").ToList();
        List<string> heard = [];
        foreach (var name in names) File.WriteAllText($"{Shipped}/{name}", name);

        var loaders = names.ConvertAll(name =>
            WWWLoader.Load(AssetManager.GetStreamingAssetAbsoluteURL(name), (_, _, _) => heard.Add(name))!);
        Assert.Equal(16, loaders.Count(loader => loader.Www != null));
        Await(loaders[^1]);
        Assert.Equal(names, heard);
    }

    [Fact]
    public void A_load_that_throws_has_failed_and_a_callback_that_throws_ends_alone()
    {
        List<object?> results = [];
        ResourceLoaderManager.FactoryLoader<Throwing>("any", null, (_, _, _) => throw new InvalidOperationException(), []);
        Await(ResourceLoaderManager.FactoryLoader<Throwing>("any", null, (_, result, _) => results.Add(result), [])!);
        Assert.Equal([null], results);
    }

    [Fact]
    public void An_asset_with_a_changed_byte_is_refused_and_the_player_is_told()
    {
        Pack(Shipped, "a/x.txt=price 100");
        var bytes = File.ReadAllBytes($"{Shipped}/a.assetbundle");
        bytes[bytes.AsSpan().IndexOf("100"u8)] = (byte)'9';
        File.WriteAllBytes($"{Shipped}/a.assetbundle", bytes);
        Initialize();

        Assert.Null(TextOf("a/x.txt"));
        Assert.Equal(DeviceTrouble.DamagedAsset, World.Platform.TakeNotice()?.Trouble);
    }

    sealed class Throwing : AbstractResourceLoader
    {
        protected override System.Collections.IEnumerator Load(Action<object> succeed)
        {
            yield return null;
            throw new IOException();
        }

        protected override void DoDispose() { }
    }
}
