namespace Pip.Tests;

public class LaunchTests
{
    [Theory]
    [InlineData("Chinese", "LogoZhCn", "正在加载……")]
    [InlineData("ChineseTraditional", "LogoZhTw", "正在加载……")]
    [InlineData("fr", "LogoEn", "Loading...")]
    public void A_fresh_player_gets_home_without_a_click_in_about_a_second(string language, string logo, string loading)
    {
        using var game = HeadlessGame.Launch(platform: folder => new Platform(folder) { SystemLanguage = language });
        var steps = StepsOfStartScreen(game);
        game.WaitUntil(() => steps.Contains(.4f));
        Assert.Equal([logo], new[] { "LogoZhCn", "LogoZhTw", "LogoEn" }.Where(game.IsShown));
        Assert.Equal([loading, Platform.Current.Version], game.Texts("UIGameEnter"));

        game.WaitUntil(() => game.IsShown<UIGameHome>() || !game.IsShown<UIGameEnter>());
        Assert.True(game.IsShown<UIGameHome>());
        game.WaitUntil(() => !game.IsShown<UIGameEnter>());
        Assert.InRange(Time.RealTime, .4, 1.5);
        Assert.Equal([.07f, .1f, .11f, .12f, .3f, .4f, .6f, .8f, 1], steps.SkipWhile(step => step == .01f));
        Assert.All(["UICommon", "UISystemNotify", "UIGameHome"], panel => Assert.True(game.IsShown(panel), panel));
        Assert.Equal("1001", Role.MyRole.head);
        Assert.True(ItemDataService.Instance.GetItemCount(ItemConf.Coin) > 0);
        game.WaitUntil(() => BackpackDataService.HasSyncStageRewardData, seconds: 1);
    }

    [Fact]
    public void A_login_by_hand_loads_no_table_again()
    {
        using var game = HeadlessGame.AtHome();
        var heroes = HeroConfTable.Instance;
        GameLoginManager.Instance.DoManuallyReLogin();
        var steps = StepsOfStartScreen(game);
        game.WaitUntil(() => !game.IsShown<UIGameEnter>());

        Assert.Equal([.07f, .1f, .3f, .4f, .6f, .8f, 1], steps.SkipWhile(step => step == .01f));
        Assert.Same(heroes, HeroConfTable.Instance);
        Assert.Single(game.FindAll<UIGameHome>());
    }

    [Fact]
    public void The_stage_editor_loads_everything_and_logs_nobody_in()
    {
        using var game = HeadlessGame.Launch(_ => new SceneObject("Editor").AddComponent<AppStageEditor>()).Advance(3);

        Assert.True(ConfApiManager.hasInit);
        Assert.Equal("", Role.MyRole.head);
        Assert.False(game.IsShown("ButtonQuit"));
    }

    [Fact]
    public void A_lost_request_for_the_run_is_repeated_and_a_late_answer_still_leads_home()
    {
        using var game = HeadlessGame.Launch();
        game.WaitUntil(() => ConfApiManager.hasInit).Step(2);
        var server = new StandInServer();
        int Asked() => server.Requests.OfType<ProtoBackpackDataReq>().Count();
        game.WaitUntil(() => Asked() == 1).WaitUntil(() => Asked() == 2, seconds: 4);
        EventManager.FireEvent(ZolmEvent.PlayerDataReadyForReconnectToServer);
        Assert.Equal(3, Asked());

        game.WaitUntil(() => game.CanTap("ButtonQuit"));
        Assert.Contains("没有回应", game.TextOf("TextTrouble"));
        server.Push(new ProtoBackpackDataRes { BackpackData = new() });
        game.WaitUntil(() => game.IsShown<UIGameHome>(), seconds: 2);
    }

    [Theory]
    [InlineData("config/confapigen/HeroConfTable.json", "HeroConfTable")]
    [InlineData("ui/UISystemNotify/UISystemNotify", "UISystemNotify")]
    [InlineData("ui/UIGameHome/UIGameHome", "UIGameHome")]
    public void A_damaged_file_is_named_and_the_player_can_quit(string asset, string named)
    {
        using var game = LaunchOn(bundles => bundles.Change(asset, text => text[..(text.Length / 2)]));
        game.WaitUntil(() => game.IsShown("ButtonQuit"), seconds: 3).Step();

        Assert.Contains("请重新安装游戏", game.TextOf("TextTrouble"));
        Assert.Contains(named, game.TextOf("TextCause"));
        Assert.True(game.Tap("ButtonQuit").World.Platform.IsQuitRequested);
    }

    [Fact]
    public void A_step_that_throws_ends_the_launch_with_its_cause_and_stores_no_half_made_player()
    {
        const string table = "config/confapigen/ConstServerConfTable.json";
        using var game = LaunchOn(bundles => bundles.Change(table, text => text.Replace("101:2:50", "101:2")));
        game.WaitUntil(() => game.CanTap("ButtonQuit"), seconds: 3);

        Assert.Equal("Bug: invalid reward format 101:2", game.TextOf("TextCause"));
        Assert.False(Preferences.Has("PlayersBean"));
    }

    [Theory]
    [InlineData("skillicon.assetbundle", "游戏文件缺失")]
    [InlineData("ui.assetbundle", "游戏文件缺失")] // the start screen does without the other panels
    [InlineData("config.assetbundle", "install the game again")] // it holds the texts
    [InlineData("icons.assetbundle", "游戏文件缺失", true)]
    public void A_missing_or_cut_bundle_stops_the_launch_before_any_screen_needs_it(string missing, string words, bool isCut = false)
    {
        using var game = LaunchOn(bundles => (isCut ? bundles.Cut : (Action<string>)bundles.Delete)(missing));
        game.WaitUntil(() => game.CanTap("ButtonQuit"), seconds: 3).Advance(2);

        Assert.Contains(words, game.TextOf("TextTrouble"));
        Assert.Equal(missing, game.TextOf("TextCause"));
        Assert.False(game.IsShown<UIGameHome>());
    }

    [Theory]
    [InlineData("assetbundlelist.assetbundle")]
    [InlineData("scenes.assetbundle")]
    [InlineData("start.assetbundle")]
    [InlineData("fonts.assetbundle")]
    public void Without_a_start_screen_the_host_is_asked_to_say_what_is_wrong(string missing)
    {
        using var game = LaunchOn(bundles => bundles.Delete(missing));
        game.WaitUntil(() => Platform.Current.IsQuitRequested, seconds: 3);

        Assert.Contains("missing or damaged", Platform.Current.FatalError);
    }

    /// <summary>Each progress that the coming start screen will report.</summary>
    static List<float> StepsOfStartScreen(HeadlessGame game)
    {
        var progress = game.WaitUntil(game.IsShown<UIGameEnter>).Find<UIGameEnter>().slilder!;
        List<float> steps = [progress.Value];
        progress.Changed.Add(steps.Add);
        return steps;
    }

    static HeadlessGame LaunchOn(Action<BundleCopy> damage) => HeadlessGame.Launch(game => game.Log.AllowErrors(""), folder =>
    {
        var bundles = new BundleCopy(Path.Combine(folder, "shipped"));
        damage(bundles);
        return new Platform(folder) { ShippedFolder = bundles.Root };
    });
}
