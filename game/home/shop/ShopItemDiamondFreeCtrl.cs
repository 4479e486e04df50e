using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>The day's diamonds: the first for nothing, the others for an advert each. The server counts them by the date.</summary>
public sealed class ShopItemDiamondFreeCtrl : ComponentBase
{
    /// <summary>The preference that holds the time of the last claim.</summary>
    public const string TAG = "FreeDiamondAdvTime";

    const int LookFree = 0, LookAdvert = 1, LookClaimed = 2;

    public SceneObject redPointGo = null!;
    public SceneObject LeftTimeHintGo = null!;
    public Label TextHintLeftCount = null!;
    public Label TextHintFreeTime = null!;
    public Label TextGotCount = null!;
    public MultiForOneObject multiForOneObject = null!;
    public Button ButtonBuy = null!;

    PayItemConf? _payItemConf;
    long shownSeconds;

    static long SecondsLeft => TimeSpan.SecondsPerDay - (long)Time.Now.TimeOfDay.TotalSeconds;

    public void LoadItem(PayItemConf? payItemConf)
    {
        _payItemConf = payItemConf;
        if (payItemConf != null) OnBought(ClaimsLeft(payItemConf), payItemConf.DailyLimitBuyCount, updateBoughtTime: false);
    }

    /// <summary>Shows that so many of the day's claims are left.</summary>
    public void OnBought(int left, int total, bool updateBoughtTime)
    {
        if (_payItemConf is not { } gift) return;
        if (updateBoughtTime) Preferences.SetString(TAG, DateUtil.CurrentTimeMillis().ToString(CultureInfo.InvariantCulture));

        var look = left == total ? LookFree : left > 0 ? LookAdvert : LookClaimed;
        multiForOneObject.SetObjectIndex(look);
        TextGotCount.Text = $"{(look == LookFree && gift.FirstFreeNoAdvDiamonds > 0 ? gift.FirstFreeNoAdvDiamonds : gift.Diamonds)}";
        TextHintLeftCount.Text = $"{left}/{total - 1}";
        TextHintFreeTime.Text = GetLeftSecondsToFreeClaim();
        LeftTimeHintGo.SetActive(look == LookClaimed);
        redPointGo.SetActive(look != LookClaimed);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonBuy, look == LookClaimed);
    }

    public void DoClaimFree()
    {
        if (_payItemConf is not { } gift) return;
        var left = ClaimsLeft(gift);
        LogUtil.Debug("DoClaimFree {0}", left);
        if (left == 0 || !PurchaseLock.TryBegin(ButtonBuy, gift.Id)) return;
        if (left == gift.DailyLimitBuyCount) Claim();
        else AdvManager.Instance.Earn(ConstConfTable.GetString(ConstConf.TOPON_ADV_SCENARIO_ID_FREE_DIAMOND), Claim);

        void Claim()
        {
            if (IsRunning) Gains.FlyFrom(ButtonBuy.Transform);
            PanelHomeShopCtrl.DoBuyItem(gift.Id);
        }
    }

    /// <summary>The time until midnight, when the claims come back, however late the last one was made.</summary>
    public static string GetLeftSecondsToFreeClaim() => DateUtil.GetLeftDayOrTime(SecondsLeft);

    protected override void OnWake()
    {
        ButtonBuy.OnTap(DoClaimFree);
        Listen<ProtoBuyShopPayItemRes>(TakePurchase);
        Listen<ProtoGetShopPayItemDataRes>(_ => LoadItem(_payItemConf));
    }

    protected override void OnUpdate()
    {
        if (!LeftTimeHintGo.ActiveSelf || shownSeconds == SecondsLeft) return;
        shownSeconds = SecondsLeft;
        TextHintFreeTime.Text = GetLeftSecondsToFreeClaim();
    }

    static int ClaimsLeft(PayItemConf gift) => Math.Max(0, gift.DailyLimitBuyCount - PlayerDataService.GetBoughtCountDaily(gift.Id));

    void TakePurchase(ProtoBuyShopPayItemRes reply)
    {
        if (_payItemConf is { DailyLimitBuyCount: > 0 } gift && reply.Id == gift.Id)
            OnBought(ClaimsLeft(gift), gift.DailyLimitBuyCount, updateBoughtTime: true);
    }
}
