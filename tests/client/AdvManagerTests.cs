using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class AdvManagerTests : IDisposable
{
    const string Scenario = "battle_revive";

    readonly RecordingAnalytics analytics = new();
    readonly HeadlessGame game = HeadlessGame.AtHome().Step(2);
    readonly ScriptedAgent agent = new();
    readonly long pointsAtFirst = Points;
    int rewards;

    public AdvManagerTests()
    {
        AnalyticsSdkService.Sdk = analytics;
        ConstConfTable.Instance.Dict[ConstConf.NormalAdvRewardExtraAdvPoint].IntValue = 2;
    }

    static long Points => MockDb.getPlayerItem(ItemCategoryConf.Item, ItemConf.AdvPoint)?.count ?? 0;

    bool IsInputBlocked => game.IsShown("PayOperMaskGo");

    IEnumerable<string> Reports => analytics.Lines.Select(line => line.Split(' ')[0]);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Scenario, true, 2)]
    [InlineData("adv_point", true, 0)]
    [InlineData(Scenario, false, 0)]
    public void The_desktop_shows_a_notice_and_pays_after_a_second_the_extra_points_first(string scenario, bool isAdvertOnly, int extra)
    {
        AppSetting.Instance!.enablePureIAA = isAdvertOnly;
        Time.Scale = 0;
        List<long> pointsAtReward = [];

        AdvManager.Instance.ShowRewardedAd(scenario, () => pointsAtReward.Add(Points - pointsAtFirst));
        game.Advance(.9);
        Assert.Contains(LanguageTextManager.GetText("ui_text_hint_no_real_advert"), game.Texts());
        Assert.True(IsInputBlocked);
        Assert.Empty(pointsAtReward);

        game.Advance(.3);
        Assert.Equal([extra], pointsAtReward);
        Assert.False(IsInputBlocked);
        Assert.Equal([$"OnWatchAdvBegin_{scenario}", $"OnWatchAdvSuccess_{scenario}"], Reports);
    }

    [Fact]
    public void The_desktop_tells_that_it_has_no_adverts_once_a_day_and_never_over_a_battle()
    {
        BWar.Instance.battling = true;
        Assert.False(IsToldAfter(hours: 0));
        BWar.Instance.battling = false;
        Assert.True(IsToldAfter(hours: 0));
        Assert.False(IsToldAfter(hours: 1));
        Assert.True(IsToldAfter(hours: 24));

        bool IsToldAfter(int hours)
        {
            game.World.Platform.StartedAt += TimeSpan.FromHours(hours);
            AdvManager.Instance.ShowRewardedAd(Scenario, null);
            var isTold = game.Advance(.5).Texts().Contains(LanguageTextManager.GetText("ui_text_hint_no_real_advert")!);
            game.Advance(5);
            return isTold;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void Without_an_advert_it_gives_up_after_ten_seconds_and_a_late_reward_pays_nothing(float timeScale)
    {
        Time.Scale = timeScale;
        Ask();

        game.Advance(9.9);
        Assert.True(IsInputBlocked);
        game.Advance(.7);
        Assert.False(IsInputBlocked);
        Tell("onAdRewardNotify:");

        Assert.Equal((0, 1, pointsAtFirst), (rewards, agent.Loads, Points));
        Assert.InRange(agent.Tries, 20, 22);
        Assert.Equal([$"OnWatchAdvBegin_{Scenario}", "OnWatchAdvNoAdvShow"], Reports);
    }

    [Theory]
    [InlineData("onAdShow: onAdRewardNotify:coins,5 onAdClose:", 1)]
    [InlineData("onAdShow: onAdClose: onAdRewardNotify:", 1)]
    [InlineData("onAdShow: onAdRewardNotify: onAdRewardNotify: onAdClose: onAdRewardNotify:", 1)]
    [InlineData("onAdShow: onAdClose: wait onAdRewardNotify:", 1)]
    [InlineData("onAdShow: onAdRewardNotify onAdClose:", 0)]
    public void An_advert_that_comes_on_a_retry_pays_once_however_late_it_is_told(string script, int paid)
    {
        Ask();
        game.Advance(2);
        agent.HasAdvert = true;
        game.Advance(12);

        foreach (var text in script.Split(' '))
        {
            if (text == "wait") game.Advance(6);
            else Tell(text);
        }

        Assert.Equal((paid, 2 * paid), (rewards, Points - pointsAtFirst));
        Assert.False(IsInputBlocked);
    }

    [Fact]
    public void A_second_request_replaces_the_first_and_a_failing_reward_may_ask_for_the_next()
    {
        AdvManager.Instance.ShowRewardedAd(Scenario, () => rewards += 100);
        AdvManager.Instance.ShowRewardedAd(Scenario, () =>
        {
            AdvManager.Instance.ShowRewardedAd(Scenario, () => rewards++);
            throw new InvalidOperationException("no room");
        });

        game.Advance(3);

        Assert.Equal(1, rewards);
        game.Log.ExpectError("Failed to do OnRewardNotifyCallback callback, error: no room");
    }

    [Fact]
    public void The_bridge_starts_the_service_once_and_splits_what_it_says()
    {
        game.Restart();
        NativeCodeManager.ServerConfAgent = agent;
        game.WaitUntilHome();
        AdvManager.Instance.InitializeSDK();
        List<string[]> calls = [];
        NativeCodeManager.Instance.AddNativeFunctionCallback("onNews", calls.Add);

        Array.ForEach(["onNews:a,b:c", "onNews:", "onNews", "onOlds:"], Tell);

        Assert.Equal([("", "")], agent.Starts);
        Assert.Equal([["a", "b"], [""]], calls);
        game.Log.ExpectError("Not found native callback handler for message:onOlds");
    }

    void Ask()
    {
        NativeCodeManager.ServerConfAgent = agent;
        AdvManager.Instance.ShowRewardedAd(Scenario, () => rewards++);
    }

    void Tell(string text)
    {
        NativeCodeManager.Instance.OnNativeMessage(text);
        game.Step(2);
    }

    sealed class ScriptedAgent : IAdvertAgent
    {
        public bool HasAdvert { get; set; }
        public int Tries { get; private set; }
        public int Loads { get; private set; }
        public List<(string AppId, string PlacementId)> Starts { get; } = [];

        public void InitAdv(string advAppId, string appName, string advPlacementId, string userId, bool debug) =>
            Starts.Add((advAppId, advPlacementId));

        public bool ShowRewardAdv()
        {
            Tries++;
            return HasAdvert;
        }

        public void LoadRewardAdv() => Loads++;
    }
}
