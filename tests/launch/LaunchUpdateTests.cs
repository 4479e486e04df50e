using Zolm.AssetPatch;
using Zolm.HttpDownload;
using static Pip.Tests.TestVersionServer;

namespace Pip.Tests;

public sealed class LaunchUpdateTests : IDisposable
{
    const string Changed = "config.assetbundle";

    readonly HeadlessGame game = HeadlessGame.Launch();
    readonly BundleCopy release;
    readonly TestVersionServer server;

    public LaunchUpdateTests()
    {
        release = new BundleCopy(Path.Combine(game.Folder, "server"));
        release.Change("config/locale/app_text_extract_from_game_app_zh_cn.txt", texts => texts.Replace("正在加载……", "补丁"));
        server = new TestVersionServer(release.Root);
        BundleRelease.Publish(server.Folder, Platform.Current.Version, assetVersionCode: 99);

        var address = new PropertyObject(GameChannelPropertyConf.AssetBundleHotUpdateURL, server.Address);
        AppProperty.AddProperties(new Dictionary<string, PropertyObject> { [address.Name] = address });
        AppSetting.Instance!.enableHotUpdate = true;

        // The game's clock runs faster than the server's.
        AssetHotUpdator.PatienceSeconds = HttpDownloadManager.PatienceSeconds = 120;
        game.AwaitsLoopback = true;
    }

    static string? LoadingText => LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_loading);

    int Checks => game.Log.Entries.Count(entry => entry.Message.StartsWith("try hot fix"));

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    [Fact]
    public void After_a_patch_the_game_starts_over_on_the_new_bundles()
    {
        var first = game.WaitFor<UIGameEnter>();
        game.WaitUntil(() => game.IsShown("hotUpdatingHintGo")).WaitUntil(() => first == null).WaitUntil(() => ConfApiManager.hasInit);
        Assert.Equal(["补丁", $"{Platform.Current.Version}.99"], game.Texts("UIGameEnter"));
        Assert.True(game.Find<Label>("TextInfo").Font != null);

        game.WaitUntilHome();
        Assert.Equal([Changed], server.Requests.Where(name => !name.EndsWith(".json")));
    }

    [Fact]
    public void A_patch_at_a_login_by_hand_leaves_no_screen_with_the_old_bundles_pictures()
    {
        AppSetting.Instance!.enableHotUpdate = false;
        var oldHome = game.WaitUntilHome().Find<UIGameHome>();
        AppSetting.Instance.enableHotUpdate = true;
        GameLoginManager.Instance.DoManuallyReLogin();
        game.WaitUntil(() => oldHome == null);
        Assert.False(game.IsShown<UIGameHome>());

        game.WaitUntilHome().Advance(1);
        Assert.DoesNotContain(game.FindAll<Image>(), image => image.Sprite is { IsDestroyed: true });
        Assert.Contains(Changed, server.Requests);
    }

    [Fact]
    public void A_patch_that_fails_is_tried_again()
    {
        game.Log.AllowErrors("");
        server.FaultFor = name => name == Changed && Checks < 2 ? Fault.CutOff : Fault.None;
        game.WaitUntilHome(seconds: 120);

        Assert.True(game.Log.Contains("HotFix retry success: 1"));
        Assert.Equal("补丁", LoadingText);
    }

    [Theory]
    [InlineData(Fault.CutOff, 2, 11)]
    [InlineData(Fault.NotFound, 1, 1)]
    public void A_patch_that_keeps_failing_is_given_up_and_the_old_bundles_are_played(Fault fault, int fewestChecks, int mostChecks)
    {
        game.Log.AllowErrors("");
        server.FaultFor = name => name == Changed ? fault : Fault.None;
        game.WaitUntil(() => game.Advance(.2).IsShown<UIGameHome>());

        Assert.InRange(Checks, fewestChecks, mostChecks);
        Assert.Equal("正在加载……", LoadingText);
    }

    [Fact]
    public void The_player_sees_how_far_the_download_has_come()
    {
        server.FaultFor = name => name == Changed ? Fault.Trickle : Fault.None;
        game.WaitUntil(() => game.IsShown("TextUpdating"));
        Assert.Equal("正在检查更新……", game.TextOf("TextUpdating"));
        game.WaitUntil(() => game.TextOf("TextUpdating").StartsWith("正在更新"));
    }

    [Theory]
    [InlineData("assetbundlelist.assetbundle")] // without it there is no start screen
    [InlineData(Changed)]
    public void A_patched_file_that_is_damaged_stops_one_start_and_not_the_next(string file)
    {
        game.WaitUntilHome().Log.AllowErrors("");
        File.WriteAllText(AssetManager.GetPersistentAssetAbsoluteFilePath(file), "rubbish");
        game.Restart().WaitUntil(() => Platform.Current.IsQuitRequested || game.IsShown("ButtonQuit")).Step();
        Assert.Contains("请重新启动游戏", Platform.Current.FatalError ?? game.TextOf("TextTrouble"));

        game.Restart().WaitUntilHome();
        Assert.Equal("正在加载……", LoadingText);
    }

    [Theory]
    [InlineData("UIGameEnter", "start")]
    [InlineData("UIGameHome", "ui")]
    public void An_update_with_a_dead_screen_spoils_one_start_and_not_the_next(string screen, string bundle)
    {
        game.Log.AllowErrors("");
        release.Change($"ui/{screen}/{screen}", _ => "<Object/>", bundle);
        BundleRelease.Publish(server.Folder, Platform.Current.Version, assetVersionCode: 99);
        var first = game.WaitFor<UIGameEnter>();
        game.WaitUntil(() => first == null && game.IsShown(screen)).Advance(2);
        Assert.False(game.CanTap("pveButton"));

        game.Restart().WaitUntilHome().Advance(1);
        Assert.True(game.CanTap("pveButton"));
    }

    [Theory]
    [InlineData(nameof(UIGameEnter))]
    [InlineData(nameof(UIGameHome))]
    public void Closing_the_game_while_a_screen_loads_leaves_its_update_alone(string screen)
    {
        game.WaitUntilHome().Restart().WaitUntil(() => UIManager.IsUIOpenOrLoading(screen));
        game.Restart().WaitUntilHome();
        Assert.Equal("补丁", LoadingText);
    }

    [Fact]
    public void Damage_met_in_play_drops_the_patches_at_the_end_of_that_run_and_not_before()
    {
        var patch = AssetManager.GetPersistentAssetAbsoluteFilePath(Changed);
        game.WaitUntilHome().Restart().WaitUntilHome();
        Assert.Equal("补丁", LoadingText);

        Platform.Current.Tell(DeviceTrouble.DamagedAsset, "its checksum is wrong");
        game.WaitFor<UIDeviceNotice>();
        Assert.True(File.Exists(patch));

        game.Restart().WaitUntilHome();
        Assert.Equal("正在加载……", LoadingText);
    }

    [Fact]
    public void Too_little_memory_is_called_so_and_leaves_the_patches_alone()
    {
        var patch = AssetManager.GetPersistentAssetAbsoluteFilePath(Changed);
        game.WaitUntilHome().Log.AllowErrors("");
        File.WriteAllText(patch, "what memory has no room for");
        Assert.Throws<OutOfMemoryException>(new Action(() => throw new OutOfMemoryException()));
        GameLauncher.Instance.ReLaunch();
        game.WaitUntil(() => game.IsShown("ButtonQuit"));

        Assert.Contains("内存不够", game.TextOf("TextTrouble"));
        Assert.True(File.Exists(patch));
    }

    [Fact]
    public void When_a_whole_new_package_is_needed_the_player_can_only_quit()
    {
        BundleRelease.Publish(server.Folder, "99.0", assetVersionCode: 1);
        game.WaitUntil(() => game.IsShown("ButtonQuit")).Advance(2);

        Assert.Contains("新版本", game.TextOf("TextTrouble"));
        Assert.False(ConfApiManager.hasInit);
        Assert.True(game.Tap("ButtonQuit").World.Platform.IsQuitRequested);
    }
}
