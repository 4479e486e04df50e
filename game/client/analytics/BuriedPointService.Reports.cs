/*
 * Turns moments of the game, from launch and hot update to battles, guides, purchases and adverts,
 * into named analytics events with their parameters. Most methods only pick a name and values and
 * pass them to Report, which queues a send through AnalyticsSdkService that puts the device id in
 * front. Registration, login and profile updates go through Later instead, because they send the
 * player's profile rather than an event. Parameters end up in a dictionary, so the keys of one
 * event must differ from each other and from "deviceId", or the delayed send throws.
 */
namespace Zolm.Logic;

// The events' names and parameter keys are those that the analytics account knows, uneven as they are.
public sealed partial class BuriedPointService
{
    /// <summary>
    /// These texts serve twice: as the key under which the device remembers that a day was
    /// reported, and, after "On", as the event's name. Changing one would make devices that have
    /// already reported that day do so again.
    /// </summary>
    public const string AdjustEventIdSurvivorToDay1 = "EventSurvivorToDay1";
    public const string AdjustEventIdSurvivorToDay2 = "EventSurvivorToDay2";
    public const string AdjustEventIdSurvivorToDay3 = "EventSurvivorToDay3";
    public const string AdjustEventIdSurvivorToDay4 = "EventSurvivorToDay4";
    public const string AdjustEventIdSurvivorToDay5 = "EventSurvivorToDay5";
    public const string AdjustEventIdSurvivorToDay6 = "EventSurvivorToDay6";
    public const string AdjustEventIdSurvivorToDay7 = "EventSurvivorToDay7";
    public const string AdjustEventIdSurvivorToDay8 = "EventSurvivorToDay8";
    public const string AdjustEventIdSurvivorToDay9 = "EventSurvivorToDay9";

    /// <summary>
    /// Order matters: day n is looked up at index n - 1.
    /// </summary>
    static readonly IReadOnlyList<string> SurvivorEventIds =
    [
        AdjustEventIdSurvivorToDay1, AdjustEventIdSurvivorToDay2, AdjustEventIdSurvivorToDay3,
        AdjustEventIdSurvivorToDay4, AdjustEventIdSurvivorToDay5, AdjustEventIdSurvivorToDay6,
        AdjustEventIdSurvivorToDay7, AdjustEventIdSurvivorToDay8, AdjustEventIdSurvivorToDay9,
    ];

    public void OnDeviceInit() => Report("OnDeviceInit");
    public void OnHotUpdateBegin() => Report("OnEventOnHotUpdateBegin");
    public void OnHotUpdateNeedWholePackage() => Report("OnEventOnHotUpdateNeedWholePackage");
    public void OnHotUpdateReLaunch() => Report("OnEventOnHotUpdateReLaunch");
    public void OnHotUpdateEnd() => Report("OnEventOnHotUpdateEnd");
    public void OnGameEnterLoadConfStart() => Report("OnEventOnGameEnterLoadConfStart");
    public void OnGameEnterLoadConfEnd() => Report("OnEventOnGameEnterLoadConfEnd");
    public void OnDeviceEnterHome() => Report("OnDeviceEnterHome");
    public void OnDeviceEnterNewUserBattle() => Report("OnDeviceEnterNewUserBattle");

    /// <summary>
    /// The profile is read when the queued call runs, not here, so it includes changes made later
    /// in the same frame.
    /// </summary>
    public void OnRegister() => Later(AnalyticsSdkService.Register);
    public void OnUserKeyProfileUpdated() => Later(AnalyticsSdkService.UpdateProfile);

    public void OnLogin()
    {
        // Queued before the event, so that the service learns of the login and its profile first.
        Later(AnalyticsSdkService.Login);
        Report("OnGameEnterLogin");
    }

    public void OnClaimBattlePassBasicReward(int battlePassConfId) =>
        Report("OnClaimBattlePassBasicReward", ("battlePassConfId", battlePassConfId));

    public void OnClaimBattlePassSuperReward(int battlePassConfId) =>
        Report("OnClaimBattlePassSuperReward", ("battlePassConfId", battlePassConfId));

    public void OnBoughtInitWeapon(int backpackItemId) => Report("OnBoughtInitWeapon", ("backpackItemId", backpackItemId));
    public void OnTrainAttrLevelUpdated(int attrId, int level) => Report("OnTrainAttrLevelUpdated", ("attrId", attrId), ("level", level));
    /// <summary>
    /// The item is part of the name as well, so item 12 is reported as "OnShopBuy12", an event of
    /// its own.
    /// </summary>
    public void OnShopBuy(int payItemId, float price) => Report($"OnShopBuy{payItemId}", ("payItemId", payItemId), ("price", price));

    public void OnPVEBattleStart(string stageCode) => Report("OnPVEBattleStart", ("stageCode", stageCode));
    public void OnPVEBattleGiveUp(string stageCode, int round) => Report("OnPVEBattleGiveUp", ("stageCode", stageCode), ("round", round));
    public void OnPVEBattleFail(string stageCode, int round) => Report("OnPVEBattleFail", ("stageCode", stageCode), ("round", round));
    public void OnPVEBattleWin(string stageCode, int round) => Report("OnPVEBattleWin", ("stageCode", stageCode), ("round", round));
    public void OnPassPVEStage(string pveStageCode) => Report("OnPassPVEStage", ("pveStageCode", pveStageCode));
    public void OnBattleHowToPlayShow() => Report("OnEventOnBattleHowToPlayShow");
    public void OnBattleHowToPlayClose() => Report("OnEventOnBattleHowToPlayClose");

    /// <summary>Each of the first nine days is reported once on a device.</summary>
    public void OnPlayerEventSurvivorToDay(int day)
    {
        // Day 1 gives index 0 and day 9 index 8; day 0 or day 10 falls outside the list, yields
        // null and ends here without a report.
        if (SurvivorEventIds.ElementAtOrDefault(day - 1) is not { } eventId || PlayerClientSetting.HasDoneBuriedPointEvent(eventId)) return;
        // Marked when the report is queued, not when it is sent, so a second call in the same
        // frame already finds it done.
        PlayerClientSetting.MarkBuriedPointEventDone(eventId);
        // Day 3 goes out as "OnEventSurvivorToDay3" with the parameter EventSurvivorToDay = 3.
        Report($"On{eventId}", ("EventSurvivorToDay", day));
    }

    public void OnGuideGroupStart(string groupId) => Report("OnGuideGroupStart", ("groupId", groupId));
    public void OnGuideGroupNormalFinished(string groupId) => Report("OnGuideGroupNormalFinished", ("groupId", groupId));

    public void OnGuideGroupEnterStep(string groupId, int stepCode) =>
        Report("OnGuideGroupEnterStep", ("groupId", groupId), ("stepCode", stepCode));

    /// <summary>
    /// AdvManager reports this once per request, before its first try to show, so retries add no
    /// further events.
    /// </summary>
    public void OnWatchAdvBegin(string advScenarioId) => Report($"OnWatchAdvBegin_{advScenarioId}", ("advScenarioId", advScenarioId));
    public void OnWatchAdvNoAdvShow(string advScenarioId) => Report("OnWatchAdvNoAdvShow", ("advScenarioId", advScenarioId));

    /// <summary>Where both revenue and currency are known, a second event carries them.</summary>
    public void OnWatchAdvSuccess(string advScenarioId, string? publisherRevenue, string? currency)
    {
        Report($"OnWatchAdvSuccess_{advScenarioId}", ("advScenarioId", advScenarioId));
        if (string.IsNullOrEmpty(publisherRevenue) || string.IsNullOrEmpty(currency)) return;
        // Sent by SendEvent and not through Report, so this event carries no device id. The
        // revenue stays the text that was passed in.
        Later(() => AnalyticsSdkService.SendEvent(
            "OnAdvSRevenue", ("publisherRevenue", publisherRevenue), ("currency", currency), ("advScenarioId", advScenarioId)));
    }
}
