using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The table of attribute cards: the slots, in which a card counts, the collection, and the button that draws one more.</summary>
public sealed partial class PanelHomeCardPanelCtrl : Component
{
    /// <summary>A card of the collection is named so, followed by its code.</summary>
    public const string NameTag1 = "CardInventory";

    public PanelHomeCardInventoryItemCtrl CardInventoryGo = null!;
    public Transform CardInventoryRootTransform = null!;
    public ScrollViewNevigation InventoryScrollViewNevigation = null!;

    public PanelHomeCardSlotItemCtrl CardSlotItemGo = null!;
    public Transform CardSlotItemRootTransform = null!;
    public PanelHomeCardSlotItemUnLockCtrl CardSlotUnLockGo = null!;
    public ScrollViewNevigation ActivatedScrollViewNevigation = null!;
    public Label TextActivatedCountHint = null!;

    public PriceButton ButtonBuyCard = null!;
    public SceneObject BuyCardHintGo = null!;
    public SceneObject HintOwnAllCardsGo = null!;

    public BattleAttrIconContainerCtrl IconContainerCtrl = null!;
    public Transform ButtonProfile = null!;
    public Skeleton Owlet = null!;

    /// <summary>Plays at the crystal ball when a card is placed.</summary>
    public SceneObject OmenEffectGo = null!;

    readonly Dictionary<BattleAttr, PanelHomeCardInventoryItemCtrl> inventory = [];
    readonly List<PanelHomeCardSlotItemCtrl> slots = [];

    /// <summary>Whether the player can afford a card or a slot, or has a bought slot standing empty.</summary>
    public static bool HasRedPointHintForCardFunc() =>
        (Purse.CanPay(ItemConf.Money, GetCardBuyPrice()) && IsAbleToBuyNewCard())
        || PanelHomeCardSlotItemUnLockCtrl.HasAbleToUnlockHintRedPoint()
        || MockDb.GetPlayersBean().HasFreeNotUseEmptyCardSlot();

    public static bool IsAbleToBuyNewCard() => CardLottery.CanDraw();

    public static bool IsAllCardsReachMaxLevel() => !CardLottery.CanDraw();

    public static int GetCardBuyPrice() => CardLottery.Price();

    /// <summary>Gives the player one card, for nothing, or says that all are at their top.</summary>
    public static BattleAttr? DoLotteryCard()
    {
        var card = CardLottery.Draw();
        if (card == null) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_already_max_level);
        return card;
    }

    public void LoadContents()
    {
        LoadContentInventory();
        LoadContentSlots();
        RefreshBuyCardButtonState();
        RefreshActivatedHintCount();
        AutoScrollToAbleToHintActivatedCard();
    }

    public void LoadContentInventory()
    {
        UiUtil.RemoveAllChildren(CardInventoryRootTransform, immediate: true);
        foreach (var card in CardLottery.CardsInOrder)
        {
            var entry = inventory[(BattleAttr)card.AttrId] = CardInventoryGo.CopyTo(CardInventoryRootTransform, $"{NameTag1}{card.AttrId}");
            entry.LoadContent(this, IconContainerCtrl, (BattleAttr)card.AttrId);
            entry.SceneObject.SetActive(true);
        }
    }

    public void LoadContentSlots()
    {
        var player = MockDb.GetPlayersBean();
        foreach (var slot in slots) slot.SceneObject.DestroyNow();
        slots.Clear();
        while (slots.Count <= player.CardSlotUnLockCount) AddSlot();
        foreach (var (card, index) in player.AttrCardsUsingSlotDict)
        {
            if (slots.ElementAtOrDefault(index) is { } slot) slot.LoadInitUsingBattleAttr(IconContainerCtrl, (BattleAttr)card);
            else LogUtil.Error("Bug: not found slot index for battle attr: {0} to slot {1}", card, index);
        }
        CardSlotUnLockGo.RefreshUnLockState();
    }

    public PanelHomeCardSlotItemCtrl? FindFreeEmptyCardSlot() => slots.Find(slot => slot.IsEmptySlot());

    /// <summary>Lays a card into a slot, from where it counts in every run.</summary>
    public void PlaceCard(BattleAttr card, PanelHomeCardSlotItemCtrl slot)
    {
        MockDb.ChangePlayer(player => player.SetAttrCardUseSlot(card, slots.IndexOf(slot)));
        slot.OnBattleAttrCardUsing(IconContainerCtrl, card, showAnimation: true);
        RefreshActivatedHintCount();
        ScrollToActivatedCardSlot(slot);
        UiUtil.Restart(OmenEffectGo);
        Owlet.Play("cheer", track: 1);
    }

    public void RefreshActivatedHintCount() => TextActivatedCountHint.Text = LanguageTextManager.GetText(
        LanguageKeysConst.ui_text_hint_card_activated_count, $"{slots.Count(slot => !slot.IsEmptySlot())}/{slots.Count}") ?? "";

    public void ScrollToActivatedCardSlot(PanelHomeCardSlotItemCtrl slot) => ActivatedScrollViewNevigation.ScrollTo(slot.Transform);

    /// <summary>Brings the first empty slot into view, or else the one that is for sale.</summary>
    public void AutoScrollToAbleToHintActivatedCard()
    {
        if (slots.Count == 0) return;
        Layout.Rebuild(CardSlotItemRootTransform);
        if (FindFreeEmptyCardSlot() is { } slot) ScrollToActivatedCardSlot(slot);
        else if (CardSlotUnLockGo.SceneObject.ActiveInHierarchy) ActivatedScrollViewNevigation.ScrollTo(CardSlotUnLockGo.Transform);
    }

    public void DoInventoryScrollToBattleAttrCard(BattleAttr card)
    {
        if (inventory.GetValueOrDefault(card).OrNull() is { } entry) InventoryScrollViewNevigation.ScrollTo(entry.Transform);
    }

    public void OnNewCardSlotUnLocked()
    {
        UiAnimationUtil.ShowUIZoomForOpenAnimation(AddSlot().Transform, beginAlpha: 1, defaultFirstBeginScale: 0, .35f, Ease.OutBack);
        RefreshActivatedHintCount();
    }

    public void RefreshSlotCardOwnState(BattleAttr card)
    {
        foreach (var slot in slots) slot.RefreshBattleAttrCardIfNeeded(card);
    }

    public void RefreshInventoryCardUsingState(BattleAttr card) => inventory.GetValueOrDefault(card)?.RefreshUsingState();

    public void RefreshBuyCardButtonState()
    {
        ButtonBuyCard.Ask(ItemConf.Money, GetCardBuyPrice());
        ButtonBuyCard.SceneObject.SetActive(IsAbleToBuyNewCard());
        BuyCardHintGo.SetActive(IsAbleToBuyNewCard());
        HintOwnAllCardsGo.SetActive(IsAllCardsReachMaxLevel());
    }

    /// <summary>Takes the price and then draws, so that a refused price gives no card.</summary>
    public void DoBuyNewCard()
    {
        if (IsAbleToBuyNewCard() && !Purse.TryPay(ItemConf.Money, GetCardBuyPrice())) return;
        if (DoLotteryCard() is not { } card) return;
        MockDb.ChangePlayer(player => player.BuyCardCounter++);

        inventory.GetValueOrDefault(card)?.RefreshContent(showAnimation: true);
        RefreshSlotCardOwnState(card);
        RefreshBuyCardButtonState();
        UIBattleAttrCardGotHint.ShowUI(card, () => DoInventoryScrollToBattleAttrCard(card));
        BuriedPointService.Instance.OnUserKeyProfileUpdated();
    }

    /// <summary>For developers: forgets all cards, slots and draws.</summary>
    public static void TestClearAllCardData()
    {
        if (!AppSetting.IsEnableDevGmDebug()) return;
        MockDb.ChangePlayer(player =>
        {
            (player.BuyCardCounter, player.CardSlotUnLockCount, player.HasClaimFreeDiamondsForCardFunction) = (0, 0, false);
            player.AttrCardOwnDict.Clear();
            player.AttrCardsUsingSlotDict.Clear();
        });
    }

    protected override void OnWake() => ButtonBuyCard.OnBuy(DoBuyNewCard, whenShort: null);

    protected override void OnEnable()
    {
        if (!MockDb.GetPlayersBean().HasClaimFreeDiamondsForCardFunction) UIManager.OpenUIAsync<UIHintBoostStatByCard>();
        AutoScrollToAbleToHintActivatedCard();
    }

    protected override void OnStart() => LoadContents();

    PanelHomeCardSlotItemCtrl AddSlot()
    {
        var slot = CardSlotItemGo.CopyTo(CardSlotItemRootTransform, $"CardSlot{slots.Count}");
        slot.InitEmptySlot(this);
        slot.SceneObject.SetActive(true);
        slots.Add(slot);
        CardSlotUnLockGo.Transform.SetAsLastSibling();
        return slot;
    }
}
