namespace Pip.Tests;

public class AssetManagerTests : BundleTest
{
    [Theory]
    [InlineData(ResourcePathPriorityType.PersistentDataPathPriority, "patched")]
    [InlineData(ResourcePathPriorityType.InAppPathPriority, "shipped")]
    public void A_patched_bundle_replaces_the_shipped_one_where_it_has_priority(ResourcePathPriorityType priority, string expected)
    {
        Pack(Shipped, "a/x.txt=shipped", "b/y.txt=only shipped");
        Pack(PatchFolder, "a/x.txt=patched", "b/y.txt=");
        File.Delete($"{PatchFolder}/b.assetbundle");
        Initialize(priority);

        Assert.Equal(expected, TextOf("a/x.txt"));
        Assert.Equal("only shipped", TextOf("b/y.txt"));
    }

    [Fact]
    public void The_map_skips_odd_lines_and_the_later_line_wins()
    {
        Pack(Shipped);
        PackMap(Shipped, "a,first\r\n\r\n  lonely \n a ,second,more\r\nb, blank\n");
        Initialize();

        Assert.Equal(["second", " blank", null], ((string[])["a", "b", "lonely"]).Select(AssetManager.GetAssetLoadBundleInfo));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void A_missing_or_damaged_manifest_or_map_ends_the_start_with_the_files_name(bool isManifest, bool isMissing)
    {
        var name = isManifest ? Platform.BundlePlatform : "assetbundlelist.assetbundle";
        Pack(Shipped, "a/x.txt=x");
        if (isMissing) File.Delete($"{Shipped}/{name}");
        else File.WriteAllText($"{Shipped}/{name}", "rubbish");
        Initialize();

        Assert.False(AssetManager.Instance.Inited);
        Assert.EndsWith($"/{name}", AssetManager.Instance.InitError);
        Assert.Null(Await(AssetBundleLoader.Load("other.assetbundle")!).Bundle);

        Pack(Shipped, "a/x.txt=x");
        Initialize();
        Assert.True(AssetManager.Instance is { Inited: true, InitError: null });
    }

    [Fact]
    public void A_relaunch_destroys_what_was_loaded_and_old_loaders_never_touch_the_new()
    {
        Pack(Shipped, "a/x.txt=old", "b/y.txt=old");
        Initialize();
        var held = Await(AssetLoader.LoadAsync("a/x.txt")!);
        var asset = held.Asset!;
        var cutOff = AssetLoader.LoadAsync("b/y.txt", (_, _, _) => Assert.Fail("called after the relaunch"))!;

        Pack(PatchFolder, "a/x.txt=new", "b/y.txt=new");
        Initialize();
        Assert.True(asset.IsDestroyed);
        Assert.True(cutOff is { IsCompleted: true, Asset: null });
        Assert.Equal(("new", "new"), (TextOf("a/x.txt"), TextOf("b/y.txt")));

        held.Release();
        Assert.Equal(1 + 1, AssetLoader.LoadAsync("a/x.txt")!.RefCount);
        Assert.DoesNotContain(Log, entry => entry.Type == LogType.Exception);
    }
}
