using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>A counter with five stalls for the offers of a server's shop, and a trader who gives tips. No run opens it.</summary>
public sealed class PanelBackPackBattleShopSellerCtrl : Component
{
    const int AdvertRefreshes = 3;
    const float TipSeconds = 3;

    static readonly PerWorld<int> NextTip = new();

    public BackPackBattleShopSellingPosCtl[] Stalls = [];
    public Button buttonRefresh = null!;
    public Button buttonRefreshAdv = null!;
    public Label TextRefreshPrice = null!;
    public Label? TextAdvHint;
    public Button ButtonShopRate = null!;
    public PanelBackPackShopRateCtrl ShopRateCtrl = null!;
    public Button ButtonShopBusinessMan = null!;
    public Transform BusinessManHintDialogTransform = null!;
    public Label TextBusinessManHint = null!;
    public SceneObject hintSelectRoleSubClassItemGo = null!;
    public SceneObject hintShopRateGo = null!;

    TaskHandle? speaking;

    static ProtoBackpackShopData? Shop => BackpackDataService.LatestBackpackData?.ShopData;

    public static ProtoBackpackShopSellingItem? GetShopSellingItemByObjectId(int objectId) =>
        Shop?.SellItem.FirstOrDefault(offer => offer.ObjectId == objectId);

    public int GetItemQuality(int itemId) => BackpackItemConfTable.Instance.GetRecord(itemId)?.Quality ?? 0;

    /// <summary>Stalls are counted from 1.</summary>
    public BackPackBattleShopSellingPosCtl? GetSellingPosCtl(int posIndex)
    {
        var stall = Stalls.ElementAtOrDefault(posIndex - 1);
        if (stall == null) EngineLog.Error($"BUG: {posIndex}");
        return stall;
    }

    /// <summary>Shows the shop's offers. When a sub-class is to be chosen, only those items are shown, from the first stall on.</summary>
    public void RefreshSellItems(bool playFanPaiEffect)
    {
        if (Shop is not { } shop) return;
        var offers = shop.SellItem.ToList();
        if (shop.ChooseRoleSubClass)
        {
            offers.RemoveAll(offer => BackpackItemConfTable.Instance.GetRecord(offer.ItemId)?.SubClass != 1);
            foreach (var (index, offer) in offers.Index()) offer.SellingPosIndex = index + 1;
        }
        hintSelectRoleSubClassItemGo.SetActive(shop.ChooseRoleSubClass);
        hintShopRateGo.SetActive(!shop.ChooseRoleSubClass);
        buttonRefresh.SceneObject.SetActive(!shop.ChooseRoleSubClass);
        buttonRefreshAdv.SceneObject.SetActive(!shop.ChooseRoleSubClass);
        // A stall that gets no offer now must not go on selling an old one.
        foreach (var stall in Stalls) stall.OnItemSoldout();
        foreach (var offer in offers) LoadSellItem(offer, playFanPaiEffect);
    }

    public void LoadSellItem(ProtoBackpackShopSellingItem sellItemData, bool playFanPaiEffect)
    {
        if (GetSellingPosCtl(sellItemData.SellingPosIndex) is not { } stall) return;
        stall.SceneObject.SetActive(!sellItemData.Sold);
        if (sellItemData.Sold) return;
        stall.SetPrice(sellItemData.Price, sellItemData.DiscountPrice, sellItemData.Discounting);
        stall.LoadSellItem(sellItemData, playFanPaiEffect);
    }

    /// <summary>Applies a server's answer to a purchase: the item goes to the backpack, and the stall closes or sells anew.</summary>
    public void OnSellingItemBought(
        ProtoBackpackShopSellingItem shopSellingItem, ProtoBackpackItem? protoBackpackItem, PanelBackPackBuJuCtrl? buJuCtrl)
    {
        if (GetShopSellingItemByObjectId(shopSellingItem.ObjectId) is not { } offer) return;
        GetSellingPosCtl(offer.SellingPosIndex)?.OnItemBought(protoBackpackItem, buJuCtrl);
        offer.Sold = shopSellingItem.Sold;
        if (offer.Sold) GetSellingPosCtl(offer.SellingPosIndex)?.OnItemSoldout();
        else OnSellingItemForceRefresh(shopSellingItem);
    }

    /// <summary>The offer keeps its stall, and whether it is kept.</summary>
    public void OnSellingItemForceRefresh(ProtoBackpackShopSellingItem sellingItemLatest)
    {
        var latest = sellingItemLatest;
        if (GetShopSellingItemByObjectId(latest.ObjectId) is not { } offer) return;
        (offer.Sold, offer.ItemId, offer.TriggerByObjectId) = (latest.Sold, latest.ItemId, latest.TriggerByObjectId);
        (offer.Price, offer.Discounting, offer.DiscountPrice) = (latest.Price, latest.Discounting, latest.DiscountPrice);
        LoadSellItem(offer, playFanPaiEffect: false);
    }

    public void RefreshSellingItemReserveState(int objectId, bool reserved)
    {
        if (GetShopSellingItemByObjectId(objectId) is not { } offer) return;
        offer.Reserved = reserved;
        GetSellingPosCtl(offer.SellingPosIndex)?.RefreshItemReserveState(reserved);
    }

    public void RefreshAdvButtonState(int advRefreshCounter)
    {
        TextAdvHint?.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_stall_advert_refreshes, advRefreshCounter) ?? "";
        buttonRefreshAdv.SceneObject.SetActive(advRefreshCounter < AdvertRefreshes);
    }

    public void RefreshShopRefreshPrice(int price) => TextRefreshPrice.Text = price.ToString(CultureInfo.InvariantCulture);

    public void UpdateSellingItemsPriceColorHint()
    {
        foreach (var stall in Stalls) stall.UpdatePriceColorHint();
        BackPackBattleShopSellingPosDiscountCtrl.ColourPrice(TextRefreshPrice, tooDear: new Color(1, 0, 0, 1));
    }

    public void ShowShopRate() => ShopRateCtrl.ShowShopRate();

    /// <summary>The tips come round in turn, across all counters; an empty one takes its turn in silence.</summary>
    public void ShowNextBusinessManHint()
    {
        var tips = BackpackShopValueableTipsConfTable.Instance.List;
        if (tips.Count == 0) return;
        if (NextTip.Value >= tips.Count) NextTip.Value = 0;
        if (tips[NextTip.Value++] is not { Tips: not "" } tip) return;
        TextBusinessManHint.Text = LanguageTextManager.GetText(LanguageKeysConst.ShopTip(tip.Id)) ?? tip.Tips;
        speaking?.Stop();
        speaking = StartTask(Speak(BusinessManHintDialogTransform));
    }

    protected override void OnWake()
    {
        // The two refresh buttons only click: no request belongs to them.
        buttonRefresh.Clicked.Add(GameSoundManager.Instance.PlaySfxButtonClickSound);
        buttonRefreshAdv.Clicked.Add(GameSoundManager.Instance.PlaySfxButtonClickSound);
        ButtonShopRate.OnTap(ShowShopRate);
        ButtonShopBusinessMan.OnTap(ShowNextBusinessManHint);
        BusinessManHintDialogTransform.SceneObject.SetActive(false);
    }

    protected override void OnEnable() => ShowNextBusinessManHint();

    static IEnumerator Speak(Transform bubble)
    {
        bubble.StopTweens();
        bubble.LocalScale = Vector3.Zero;
        bubble.SceneObject.SetActive(true);
        yield return bubble.TweenScale(1.2f, .3f);
        bubble.TweenScale(1, .1f);
        yield return new WaitForSeconds(TipSeconds);
        bubble.SceneObject.SetActive(false);
    }
}
