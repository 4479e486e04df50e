/*
 * Puts one hero on the stage and keeps its buttons, stars, level and dots in line with what the
 * player owns. Cards, arrows and filters reach the stage through ShowHeroDetailInfo, which sets
 * shown, the hero that the buttons for using, buying and raising act on. Those buttons send a
 * request, open a window or show a hint, and leave the page as it is; it changes when a reply or
 * ItemTimesChanged reaches the listeners of OnWake. OnEnable starts with the hero in use and fills
 * the shelf, whose portraits appear once all are made.
 */
namespace Zolm.Logic.Ui;

/// <summary>The hero page of the home screen: one hero on the stage, to be bought, chosen or raised, above the shelf of all.</summary>
public sealed partial class PanelHomeHeroCtrl : ComponentBase
{
    /// <summary>
    /// Names no filter button, so HeroShelf.Arrange lights button 0 for it.
    /// </summary>
    public const int AllClasses = -1;

    const float SlideDistance = 200;
    const float ShowUpSeconds = .2f;
    const float RoomAboveMenu = 194;

    public HeroShelf Shelf = null!;
    public Transform ScrollViewTransform = null!;
    public Transform HomeBottomButtonsTransform = null!;
    public Transform UpLeftTransform = null!;
    public Transform UpRightTransform = null!;

    public Label TextHeroName = null!;
    public Label TextHeroDesc = null!;
    public Skeleton HeroGraphic = null!;
    public HeroStarCtrl StarCtrl = null!;
    public Label TextNowLevel = null!;
    public TalentAttrManagerCtrl TalentAttrManagerCtrl = null!;

    /// <summary>The tint that makes a silhouette of a hero who isn't sold yet.</summary>
    public Color LockedTint;

    public Button ButtonUse = null!;
    public SceneObject ButtonUsing = null!;
    public PriceButton ButtonGot = null!;
    public Image ImagePriceCurrency = null!;
    public Label TextAlsoFree = null!;
    public SceneObject ButtonLocked = null!;
    public Label TextLockedHint = null!;
    public SceneObject ChosenEffectGo = null!;

    public Button ButtonUpStarLevel = null!;
    public Button ButtonUpGeneralLevel = null!;
    public SceneObject RedPointButtonUpStar = null!;
    public SceneObject RedPointButtonUpLevel = null!;
    public Button ButtonLeft = null!;
    public Button ButtonRight = null!;
    public Transform heroClassSpecialItemsParentTransform = null!;

    /// <summary>
    /// None until ShowHeroDetailInfo has found its first hero, which is why the button handlers
    /// test it.
    /// </summary>
    HeroConf? shown;
    /// <summary>
    /// An index into ArrowOrder. Only arrows and OnEnable move it: after a tap on a card, the next
    /// arrow still counts from the old position.
    /// </summary>
    int arrowPosition;
    bool isShelfFilled;
    /// <summary>
    /// Where the blocks rest. Both places must be read before ShowUpAnimation first moves the
    /// blocks, or a shifted position would be taken for the resting one.
    /// </summary>
    Vector2 upLeftPlace;
    Vector2 upRightPlace;

    public int DisplayRoleClassType { get; private set; } = AllClasses;

    List<HeroConf> ArrowOrder => field ??= HeroRoster.InOrder;

    /// <summary>Puts a hero on the stage; an unknown one leaves the page as it is.</summary>
    public void ShowHeroDetailInfo(int heroId, bool showAnimation)
    {
        if (HeroConfTable.Instance.GetRecord(heroId) is not { } hero) return;
        shown = hero;
        LogUtil.Info("{0} = {1}", hero.Code, hero.Appearance);
        (TextHeroName.Text, TextHeroDesc.Text) = (hero.ShownName, hero.ShownDescription);
        HeroAvatar.Load(HeroGraphic, hero);
        TalentAttrManagerCtrl.ShowTalentsOf(hero);
        RefreshCurrentHeroStates(hero);
        ShowGrowth(hero);
        if (showAnimation) ShowUpAnimation();
    }

    public void OnCardClicked(PanelHomeHeroItemCtrl heroItemCtrl, bool showAnimation)
    {
        foreach (var card in Shelf.Cards.Values) card.SetClickedState(card == heroItemCtrl);
        ShowHeroDetailInfo(heroItemCtrl.GetHeroConf().Code, showAnimation);
    }

    /// <summary>Narrows the shelf to a class, and puts its first hero on the stage.</summary>
    public void ShowSelectedRoleClass(int roleClassType)
    {
        DisplayRoleClassType = roleClassType;
        // A class without portraits leaves the hero on the stage as it was.
        if (Shelf.Arrange(roleClassType) is { } first) OnCardClicked(first, showAnimation: false);
    }

    public void RefreshHeroCardInfo(int heroItemId)
    {
        // A missing card is normal: the shelf may still be filling, or the hero may have no
        // portrait.
        if (Shelf.Cards.TryGetValue(heroItemId, out var card)) card.RefreshOwnInfo(card.GetHeroConf().Owned != null);
        // The card above is refreshed whoever is on the stage; the rest concerns the shown hero
        // alone.
        if (shown?.Code != heroItemId) return;
        ShowGrowth(shown);
        RefreshCurrentHeroStates(shown);
    }

    /// <summary>Shows the one of four buttons that suits the hero: in use, use, get, or locked.</summary>
    public void RefreshCurrentHeroStates(HeroConf hero)
    {
        // IsLocked holds only for a hero who isn't owned, so an owned one gets "use" or "in use"
        // and another "get" or "locked". For a hero sold from stage 5 and not owned, stage 3 shows
        // the lock and stage 5 the price.
        var isInUse = hero.Code == HeroRoster.CodeInUse;
        ButtonUsing.SetActive(isInUse);
        ButtonUse.SceneObject.SetActive(hero.Owned != null && !isInUse);
        ButtonGot.SceneObject.SetActive(hero.Owned == null && !hero.IsLocked);
        ButtonLocked.SetActive(hero.IsLocked);
        HeroGraphic.Color = hero.IsLocked ? LockedTint : Color.White;
        TextLockedHint.Text = hero.LockedHint;
        // The stages are searched only while the hero is for sale; otherwise the line about the
        // chest is hidden.
        var chest = hero.Owned == null && !hero.IsLocked ? hero.StageOfChest : null;
        TextAlsoFree.SceneObject.SetActive(chest != null);
        TextAlsoFree.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hero_also_free, chest) ?? "";
        ButtonGot.Ask(hero.BuyType, hero.BuyPrice, forServer: true);
        PictureRequest.Replace(ImagePriceCurrency, UiUtil.IconPathOf(ItemCategoryConf.Item, hero.BuyType));
    }

    public void DoUseHero()
    {
        if (shown == null) return;
        // The request needs the id of the player's own record, not the hero's code, so a hero
        // without a record can't get that far.
        if (shown.Owned is not { } item) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_not_got_not_able_to_use);
        else if (shown.Code == HeroRoster.CodeInUse) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_using);
        else UiUtil.AskServer(new ProtoSwitchBackpackClassReq { HeroObjectId = item.Id });
    }

    public void DoGotHero()
    {
        if (shown != null) UiUtil.AskServer(new ProtoBackpackBuyHeroDirectlyReq { HeroConfId = shown.Code });
    }

    public void DoUpHeroStar()
    {
        if (shown != null) UIHeroUpStar.OpenUI(shown.Code);
    }

    public void DoUpHeroLevel()
    {
        if (shown != null) UIHeroUpLevel.OpenUI(shown.Code);
    }

    /// <summary>The arrows go round by themselves: they neither follow nor move the shelf's highlight.</summary>
    public void DoSwitchHero(bool left) => ShowAtArrowPosition(arrowPosition + (left ? -1 : 1), showAnimation: true);

    protected override void OnWake()
    {
        (upLeftPlace, upRightPlace) = (UpLeftTransform.AnchoredPosition, UpRightTransform.AnchoredPosition);
        ButtonUse.OnTap(DoUseHero);
        ButtonGot.OnBuy(DoGotHero);
        ButtonUpStarLevel.OnTap(DoUpHeroStar);
        ButtonUpGeneralLevel.OnTap(DoUpHeroLevel);
        ButtonLeft.OnTap(() => DoSwitchHero(left: true));
        ButtonRight.OnTap(() => DoSwitchHero(left: false));
        // Button 0 stands for all heroes; any other button's position is itself the class number.
        foreach (var (code, button) in Shelf.FilterButtons.Index())
            button.OnTap(() => ShowSelectedRoleClass(code == 0 ? AllClasses : code));

        Listen<ProtoSwitchBackpackClassRes>(TakeChoice);
        // The replies name their hero, as the player may have moved on to another one before they
        // arrive.
        Listen<ProtoDoUpgradeStarLevelRes>(reply => RefreshHeroCardInfo(reply.HeroCode));
        Listen<ProtoDoUpgradeLevelRes>(reply => RefreshHeroCardInfo(reply.HeroCode));
        Listen<ProtoBackpackBuyHeroDirectlyRes>(reply => RefreshHeroCardInfo(reply.HeroConfId));
        Listen(ZolmEvent.ItemTimesChanged, HandleItemTimesChanged);
    }

    protected override void OnEnable()
    {
        // The height of the menu as seen from the scroll view: a gap of -900 makes the view 900 -
        // 194 = 706 high.
        var gap = ScrollViewTransform.InverseTransformPoint(HomeBottomButtonsTransform.Position).Y;
        ScrollViewTransform.Size = ScrollViewTransform.Size with { Y = Math.Abs(gap) - RoomAboveMenu };
        // FindIndex answers -1 if the hero in use is unknown or not on offer, and Max turns that
        // into the first hero.
        ShowAtArrowPosition(Math.Max(ArrowOrder.FindIndex(hero => hero.Code == HeroRoster.CodeInUse), 0), showAnimation: false);
        foreach (var (code, card) in Shelf.Cards) card.SetClickedState(code == shown?.Code);
        // Called here and not through ShowAtArrowPosition, which returns early when no hero is on
        // offer.
        ShowUpAnimation();

        // Not at the start alone: leaving the page cuts the task short.
        if (!isShelfFilled) StartTask(LoadAllHeroes());
    }

    // Or it would play again when the page comes back.
    protected override void OnDisable() => ChosenEffectGo.SetActive(false);

    IEnumerator LoadAllHeroes()
    {
        // Fill skips portraits that exist, so a task that was cut short is taken up where it
        // stopped. The flag is set only after it, or the rest would never be made.
        yield return Shelf.Fill(this);
        isShelfFilled = true;
        // Reveals the portraits, which are hidden until now, and puts the first of them on the
        // stage: the hero in use, if the filter lets it through.
        ShowSelectedRoleClass(DisplayRoleClassType);
    }

    void ShowAtArrowPosition(int position, bool showAnimation)
    {
        // Without this, an empty list would make the remainder below divide by zero.
        if (ArrowOrder.Count == 0) return;
        // Adding the count keeps a step back from going negative: with 8 heroes, -1 becomes 7 and
        // 8 becomes 0.
        arrowPosition = (position + ArrowOrder.Count) % ArrowOrder.Count;
        ShowHeroDetailInfo(ArrowOrder[arrowPosition].Code, showAnimation);
    }

    void ShowGrowth(HeroConf hero)
    {
        StarCtrl.InitStarInfo(hero.OwnStars);
        TextNowLevel.Text = $"{hero.OwnLevel}";
        // Without a record of the hero both dots stay dark, and ItemDataService isn't asked.
        RedPointButtonUpStar.SetActive(hero.Owned != null && ItemDataService.IsHeroAbleToUpStar(hero.Code));
        RedPointButtonUpLevel.SetActive(hero.Owned != null && ItemDataService.IsHeroAbleToUpLevel(hero.Code));
    }

    void ShowUpAnimation()
    {
        SlideIn(UpLeftTransform, upLeftPlace, -SlideDistance);
        SlideIn(UpRightTransform, upRightPlace, SlideDistance);
        UiAnimationUtil.ShowUIZoomForOpenAnimation(TextHeroDesc.Transform, 1, defaultFirstBeginScale: 0, ShowUpSeconds, Ease.OutQuad);
        UiAnimationUtil.ShowUIZoomForOpenAnimation(HeroGraphic.Transform, 1, defaultFirstBeginScale: .7f, .7f, Ease.OutElastic);

        static void SlideIn(Transform block, Vector2 place, float fromX)
        {
            // A slide that still runs would pull against the new one. Starting from the stored
            // place, not the present one, keeps quick switches from adding up: a left block that
            // rests at 40 starts at -160 each time.
            block.StopTweens();
            block.AnchoredPosition = place + new Vector2(fromX, 0);
            block.TweenAnchoredPosition(place, ShowUpSeconds);
        }
    }

    void TakeChoice(ProtoSwitchBackpackClassRes reply)
    {
        // The reply carries the id of the player's record; the record's ItemId is the hero's code,
        // by which the cards are filed.
        if (ItemDataService.Instance.GetItem(reply.HeroObjectId) is not { } item) return;
        // Every card is told, so the former hero loses its mark. It must happen before the shelf
        // is arranged, which sorts by IsUsing.
        foreach (var (code, card) in Shelf.Cards) card.SetCardUsing(code == item.ItemId);

        // The arrows also reach heroes whom the shelf's filter hides; the chosen one stays on the stage all the same.
        ShowSelectedRoleClass(DisplayRoleClassType);
        if (shown?.Code != item.ItemId) ShowHeroDetailInfo(item.ItemId, showAnimation: false);
        UiUtil.Restart(ChosenEffectGo);
    }

    void HandleItemTimesChanged(EventData data)
    {
        // An event without a list of changes ends here, and the dots aren't looked at either.
        if (data.Param1 is not IEnumerable<ItemTimesChangedEvent> changes) return;
        foreach (var change in changes.Where(change => change.ItemType == ItemCategoryConf.Hero)) RefreshHeroCardInfo(change.ItemId);

        // Coins and badges light the dots, too.
        if (shown != null) ShowGrowth(shown);
    }
}
