using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class AnalyticsTests : IDisposable
{
    readonly RecordingAnalytics analytics = new();
    readonly HeadlessGame game;

    public AnalyticsTests() =>
        game = HeadlessGame.AtHome(_ => AnalyticsSdkService.Sdk = analytics, folder => new Platform(folder) { DeviceId = "D" }).Step(2);

    static BuriedPointService Reports => BuriedPointService.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_first_launch_reports_its_steps_in_order_and_only_the_first_registers()
    {
        string[] steps =
        [
            "start", "OnDeviceInit", "OnEventOnHotUpdateBegin", "OnEventOnHotUpdateEnd", "OnEventOnGameEnterLoadConfStart",
            "OnEventOnGameEnterLoadConfEnd", "register", "login", "OnGameEnterLogin", "OnDeviceEnterHome",
        ];
        Assert.Equal(steps, analytics.Lines.Select(line => line.Split(' ')[0]));
        Assert.Matches("^start '' QuickSdk_[a-z]+ D$", analytics.Lines[0]);

        analytics.Lines.Clear();
        game.Restart().WaitUntilHome().Step(2);
        Assert.Equal(steps.Except(["register"]), analytics.Lines.Select(line => line.Split(' ')[0]));
    }

    [Fact]
    public void Reports_go_out_in_the_next_frame_in_order_with_their_parameters()
    {
        analytics.Lines.Clear();
        Reports.OnShopBuy(9, 6);
        Reports.OnWatchAdvSuccess("17", "", "USD");
        Reports.OnWatchAdvSuccess("18", "0.2", "USD");
        Assert.Empty(analytics.Lines);

        game.Step();

        Assert.Equal(
            [
                "OnShopBuy9 deviceId='D' payItemId=9 price=6f",
                "OnWatchAdvSuccess_17 deviceId='D' advScenarioId='17'",
                "OnWatchAdvSuccess_18 deviceId='D' advScenarioId='18'",
                "OnAdvSRevenue publisherRevenue='0.2' currency='USD' advScenarioId='18'",
            ],
            analytics.Lines);
    }

    [Fact]
    public void Each_of_the_first_nine_days_is_reported_once_on_a_device()
    {
        Array.ForEach([0, 3, 3, 10], Reports.OnPlayerEventSurvivorToDay);
        game.Step().Restart();
        Array.ForEach([3, 9], Reports.OnPlayerEventSurvivorToDay);
        game.Step();

        Assert.Equal(
            ["OnEventSurvivorToDay3 deviceId='D' EventSurvivorToDay=3", "OnEventSurvivorToDay9 deviceId='D' EventSurvivorToDay=9"],
            analytics.Lines.Where(line => line.Contains("Survivor")));
    }

    [Theory]
    [InlineData(null, 0, "1")]
    [InlineData("7", 7, "7")]
    public void The_profile_follows_the_player(string? highestStage, int age, string stageCode)
    {
        MockDb.getPlayerBackpackData().pveMaxStageCode = highestStage;
        MockDb.ChangePlayer(player => (player.CardSlotUnLockCount, player.BuyCardCounter, player.totalWatchAdvCount) = (2, 3, 4));

        Reports.OnUserKeyProfileUpdated();
        game.Step();

        var profile = analytics.Profile!;
        Assert.Equal(("D", age, stageCode), (profile.Name, profile.Age, profile.HighestStageCode));
        Assert.Equal(ItemDataService.Instance.GetDiamonds(), profile.Diamonds);
        Assert.Equal((2, 3, 4), (profile.CardSlots, profile.BoughtCards, profile.WatchedAdverts));
    }
}
