namespace Zolm.Logic.Ui;

/// <summary>One stall of the shop: an offered item with its price, which can be bought or kept for the next round.</summary>
public sealed class BackPackBattleShopSellingPosCtl : Component
{
    const float DeafSeconds = 1;
    const float HighestMiddle = 240;

    /// <summary>By quality, from the common one up.</summary>
    public SceneObject[] QualityEffects = [];

    public SceneObject ShopQuality6FlyEffectGo = null!;
    public Toggle ToggleKeep = null!;
    public BackPackBattleShopSellingPosDiscountCtrl DiscountCtrl = null!;
    public Transform itemParentTransform = null!;
    public Button ButtonBuy = null!;
    public Button ButtonBuyAdv = null!;
    public Label TextSubClassItemName = null!;
    public SceneObject SubClassItemNameGo = null!;

    ProtoBackpackShopSellingItem? offer;
    float deafUntil;

    /// <summary>An unknown item or a bag hides the stall.</summary>
    public void LoadSellItem(ProtoBackpackShopSellingItem sellItemData, bool playFanPaiEffect)
    {
        offer = sellItemData;
        UiUtil.RemoveAllChildren(itemParentTransform, immediate: true);
        if (BackpackItemConfTable.Instance.GetRecord(offer.ItemId) is not { } row || BackpackItemConfUtil.IsBag(row))
        {
            SceneObject.SetActive(false);
            return;
        }
        ShowItem(row, playFanPaiEffect);
        ShowQualityEffect(row);
        RefreshItemReserveState(offer.Reserved);
        ShowButtons(row);
    }

    public void SetPrice(int price, int discountPrice, bool hasDiscount) => DiscountCtrl.SetPrice(price, discountPrice, hasDiscount);

    public void UpdatePriceColorHint() => DiscountCtrl.UpdatePriceColorHint();

    public void DoBuyAction(bool adv) => StallPurchase.Buy(offer, adv);

    public void ChangeShopSellingItemReserveState()
    {
        if (offer != null) SocketManager.SendReq(new ProtoBackpackChangeShopSellingItemReserveStateReq { ObjectId = offer.ObjectId });
    }

    public void RefreshItemReserveState(bool reserved) => ToggleKeep.SetSilently(reserved);

    public void ShowQualityEffect(BackpackItemConf itemConf)
    {
        var quality = itemConf.Quality;
        ShopQuality6FlyEffectGo.SetActive(quality == (int)BackpackItemQuality.Unique);
        if (quality < 1 || quality > QualityEffects.Length) return;
        foreach (var (index, effect) in QualityEffects.Index()) effect.SetActive(index + 1 == quality);
    }

    /// <summary>Hands the item that stands here over to the backpack.</summary>
    public void OnItemBought(ProtoBackpackItem? protoBackpackItem, PanelBackPackBuJuCtrl? buJuCtrl)
    {
        if (protoBackpackItem != null && itemParentTransform.Children is [{ Children: [var item] }])
            buJuCtrl?.OnNewBuyItem(protoBackpackItem, item);
    }

    public void OnItemSoldout() => SceneObject.SetActive(false);

    /// <summary>For developers: an offer that no shop has made.</summary>
    public void TestSellItem() => AppSetting.ForDevelopers(() => LoadSellItem(
        new()
        {
            ObjectId = 1,
            ItemId = 134,
            Price = 4,
            Discounting = true,
            DiscountPrice = 2,
            Reserved = true,
            SellingPosIndex = 1,
            TriggerByObjectId = "-999",
        },
        playFanPaiEffect: true));

    /// <summary>A stall shows nothing of the item that has brought its offer about.</summary>
    public void PlayTriggerByItemEffect(int itemId) { }

    /// <inheritdoc cref="PlayTriggerByItemEffect"/>
    public void TestTriggerEffectCustomerCard() { }

    /// <inheritdoc cref="PlayTriggerByItemEffect"/>
    public void TestTriggerEffectPlatinumCustomerCard() { }

    protected override void OnWake()
    {
        ToggleKeep.Changed.Add(_ => ChangeShopSellingItemReserveState());
        ButtonBuyAdv.OnTap(() => DoBuyAction(adv: true));
        ButtonBuy.OnTap(() =>
        {
            if (Time.SeenTime < deafUntil) return;
            deafUntil = Time.SeenTime + DeafSeconds;
            DoBuyAction(adv: false);
        });
    }

    // Each offer has a stand of its own, so an item that loads late can't land on the next offer.
    void ShowItem(BackpackItemConf row, bool springsUp)
    {
        var stand = new SceneObject("Stand", itemParentTransform).Transform;
        var middle = BackPackItemGeZiCtrl.GeZiSize * BackpackItemConfUtil.GetSpriteHeight(row) / 2;
        stand.AnchoredPosition = new Vector2(0, Math.Min(middle, HighestMiddle));
        UiUtil.LoadBackpackItemSpriteForUIDisplay(row.Id, stand);
        if (!springsUp) return;
        stand.LocalScale = Vector3.Zero;
        stand.TweenScale(1.2f, .35f).Then(() => stand.TweenScale(1, .1f));
    }

    // When a sub-class is to be chosen, only the hero's own is sold for notes.
    void ShowButtons(BackpackItemConf row)
    {
        var choosesSubClass = BackpackDataService.LatestBackpackData?.ShopData?.ChooseRoleSubClass == true;
        var costsAdvert = choosesSubClass && BackpackDataService.ChosenHero.SubClassItem != row.Id;
        ButtonBuy.SceneObject.SetActive(!costsAdvert);
        ButtonBuyAdv.SceneObject.SetActive(costsAdvert);
        SubClassItemNameGo.SetActive(choosesSubClass);
        TextSubClassItemName.Text = row.SubClassName;
    }
}
