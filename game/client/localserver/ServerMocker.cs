using Google.Protobuf;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// The game server of local play. A request is handled at once; its answers reach the client a moment later, in order, and never
/// before what they tell of is on the disk. A save that fails holds nothing up: the player is told of it.
/// </summary>
public sealed class ServerMocker : Component, ILocalServer
{
    const float ReplySeconds = 0.2f;

    static readonly PerWorld<ServerMocker?> instance = new();

    /// <summary>Whether requests come here instead of going to a remote server.</summary>
    public bool EnableMocker = true;

    readonly GoBetween goBetween = new();
    TaskHandle? lastDelivery;
    int overdueMessages;

    /// <summary>A message has set out for the client.</summary>
    public event Action? Sent;

    /// <summary>Null in a scene without a local server.</summary>
    public static ServerMocker? Instance { get => instance.Value; private set => instance.Value = value; }

    /// <summary>An answer is late because the disk is slow, so a button that seems to have done nothing must not act again.</summary>
    public static bool IsHeldUp => Instance is { overdueMessages: > 0 };

    public bool IsOn => EnableMocker;

    protected override void OnWake()
    {
        NetClientManager.Instance.LocalServer = Instance = this;
        NetClientManager.Instance.GoBetween = goBetween;
        SceneObject.KeepAcrossScenes();
    }

    protected override void OnStart()
    {
        if (EnableMocker) LogUtil.Info("=================Server mocker enabled===============");
    }

    /// <summary>Logs the player in: the profile comes first, then the warehouse.</summary>
    public void MockLogin() => PlayerEnterGameResp();

    /// <summary>Handles a request. A refusal comes back as an error push or a hint, never as an exception.</summary>
    public void ProcessReq(IMessage request)
    {
        LogUtil.Info("Mock process req: {0}", request.GetType().Name);
        try
        {
            Dispatch(request);
        }
        catch (BusinessException refusal)
        {
            LogUtil.Info("BusinessException {0}", refusal.Message);
            FireMockServerMessage(new ProtoServerErrorNotifyRes { Code = refusal.getCode(), Msg = refusal.getReason() });
        }
        catch (ItemNotEnoughException shortage)
        {
            LogUtil.Info("ItemNotEnoughException {0}", shortage.Message);
            if (shortage is { ItemCategory: ItemCategoryConf.Item, ItemId: ItemConf.Coin or ItemConf.Hp or ItemConf.Money })
                UiUtil.ShowHintInfoItemNumNotEnough(shortage.ItemId);
            else FireMockServerMessage(new ProtoServerErrorNotifyRes { Code = GameExceptionCode.ITEM_COUNT_NOT_ENOUGH });
        }
        catch (Exception failure)
        {
            LogUtil.Exception(failure);
            FireMockServerMessage(new ProtoServerErrorNotifyRes { Code = GameExceptionCode.SYS_ERROR });
        }
    }

    /// <summary>Sends a reply or a push to the client.</summary>
    public void FireMockServerMessage(IMessage message)
    {
        lastDelivery = StartTask(IEFireMockServerMessage(message));
        Sent?.Invoke();
    }

    /// <summary>The task that delivers one message.</summary>
    public IEnumerator IEFireMockServerMessage(IMessage message)
    {
        var (save, deliveryBefore) = (Preferences.SaveOfThisFrame, lastDelivery);
        yield return PerformanceUtil.NewWaitForSeconds(ReplySeconds);
        overdueMessages++;
        yield return new WaitUntil(() => deliveryBefore is not { IsDone: false } && save.IsDone);
        overdueMessages--;
        if (IsOn || goBetween.Translate(message)) NetClientManager.Instance.FireMockServerMessage(message);
    }

    /// <summary>For the services, which screens also call directly. Without this component, nobody is told.</summary>
    internal static void Push(IMessage message) => Instance.OrNull()?.FireMockServerMessage(message);

    /// <summary>All other requests go unanswered; the run's shop, for one, works on the device without a server.</summary>
    void Dispatch(IMessage request)
    {
        Action? handle = request switch
        {
            PlayerEnterGameReq => PlayerEnterGameResp,
            ProtoPlayerWarehouseReq => () => Push(MockItemDataService.Instance.ProtoPlayerWarehouseReq()),

            ProtoSetPlayerSettingDataRecordReq req => () => MockPlayerDataService.ProtoSetPlayerSettingDataRecordReq(req),
            ProtoGetShopPayItemDataReq => () => Push(MockPlayerDataService.ProtoGetShopPayItemDataReq()),
            ProtoBuyShopPayItemReq req => () => Push(MockPlayerDataService.ProtoBuyShopPayItemReq(req)),
            ProtoBackpackBuyHeroDirectlyReq req => () => MockPlayerDataService.handleProtoBackpackBuyHeroDirectlyReq(req),
            ProtoSwitchBackpackClassReq req => () => Push(MockPlayerDataService.ProtoSwitchBackpackClassReq(req)),
            ProtoDoUpgradeLevelReq req => () => Push(MockPlayerDataService.ProtoDoUpgradeLevelReq(req)),
            ProtoDoUpgradeStarLevelReq req => () => Push(MockPlayerDataService.ProtoDoUpgradeStarLevelReq(req)),

            ProtoBackpackDataReq => MockBackpackService.handleProtoBackpackDataReq,
            ProtoBackpackStartNewBattleReq req => () => MockBackpackService.handleProtoBackpackStartNewBattleReq(req),
            ProtoBackpackEnterShopReq => MockBackpackService.handleProtoBackpackEnterShopReq,
            ProtoBackpackSyncBackpackItemsReq req => () => MockBackpackService.handleProtoBackpackSyncBackpackItemsReq(req),
            ProtoBackpackStartToBattleReq req => () => MockBackpackService.handleProtoBackpackStartToBattleReq(req),
            ProtoBackpackGiveUpOngoingBattleReq req => () => MockBackpackService.handleProtoBackpackGiveUpOngoingBattleReq(req),
            ProtoGetAllPVEStageRewardInfoReq => MockBackpackService.handleProtoGetAllPVEStageRewardInfoReq,
            ProtoClaimPVEStageRewardReq req => () => MockBackpackService.handleProtoClaimPVEStageRewardReq(req),

            // Only a remote server can do these, and the player is waiting to see something happen.
            ProtoChangePlayerNameReq or ProtoDoGiftExchangeCodeReq or ProtoGetRankDataReq => () => StartTask(SayNotOpen()),
            _ => null,
        };
        handle?.Invoke();
    }

    void PlayerEnterGameResp()
    {
        FireMockServerMessage(MockPlayerDataService.OnPlayerEnterGameReq());
        UnclaimedResult.Settle();
        FireMockServerMessage(MockItemDataService.Instance.ProtoPlayerWarehouseReq());
    }

    static IEnumerator SayNotOpen()
    {
        yield return PerformanceUtil.NewWaitForSeconds(ReplySeconds);
        UiUtil.ShowHintInfoNotOpenYet();
    }
}
