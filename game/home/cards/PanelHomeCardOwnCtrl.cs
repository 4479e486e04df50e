using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The face of an attribute card: in the collection, in a slot, or in a window about it.</summary>
public sealed partial class PanelHomeCardOwnCtrl : Component
{
    public const int Rare = 1;
    public const int Legendary = 2;

    const float AppearSeconds = .35f;

    public Button ButtonCard = null!;
    public Button ButtonViewInfo = null!;
    public Image ImageAttrIcon = null!;
    public Label TextAttrName = null!;
    public Label TextVal = null!;
    public HeroStarCtrl StarCtrl = null!;
    public SceneObject UsingHintGo = null!;
    public SceneObject bgBlueGo = null!;
    public SceneObject bgPurpleGo = null!;
    public SceneObject bgYellowGo = null!;
    public Slider CardOwnCounterInfoGo = null!;
    public Label TextSliderHint = null!;
    public SceneObject? maxLevelHintGo;

    PanelHomeCardPanelCtrl? panel;
    BattleAttrCardConf? row;
    BattleAttr card;
    bool isInSlot;

    bool IsInUse => MockDb.GetPlayersBean().IsAttrCardUsing(card);

    /// <inheritdoc cref="CardLevels.Reached"/>
    public static CardLevelAndNum? CalculateCardLevelByCardNum(int quality, int cardOwnNum) => CardLevels.Reached(quality, cardOwnNum);

    /// <summary>Shows a card and answers its level. Only one that is given its panel can be laid into a slot.</summary>
    public int LoadContent(PanelHomeCardPanelCtrl? cardPanel, BattleAttrIconContainerCtrl icons, BattleAttr attr, bool activatedPurpose)
    {
        (panel, card, isInSlot) = (cardPanel, attr, activatedPurpose);
        row = BattleAttrCardConfTable.Instance.GetRecord((int)attr);
        ButtonCard.Enabled = panel != null && !isInSlot;
        ButtonViewInfo.SceneObject.SetActive(!isInSlot);
        ImageAttrIcon.Sprite = icons.GetBattleAttrSprite(attr);
        ImageAttrIcon.Enabled = ImageAttrIcon.Sprite != null;
        TextAttrName.Text = BattleAttrIconContainerCtrl.GetBattleAttrName(attr);
        bgBlueGo.SetActive(row?.Quality is not (Rare or Legendary));
        bgPurpleGo.SetActive(row?.Quality == Rare);
        bgYellowGo.SetActive(row?.Quality == Legendary);
        RefreshUsingHint();
        return RefreshContentOnOwnCountChanged();
    }

    /// <summary>Shows level, value and the copies towards the next level; answers the level.</summary>
    public int RefreshContentOnOwnCountChanged()
    {
        var copies = MockDb.GetPlayersBean().GetAttrCardOwnNum(card);
        var reached = row == null ? null : CardLevels.Reached(row.Quality, copies);
        var (level, spare) = reached == null ? (1, 0) : (reached.Level, copies - reached.Num);
        StarCtrl.InitStarInfo(level);
        if (BattleAttrCardLevelConfTable.Instance.GetRecord((int)card, level) is { } value)
            TextVal.Text = BattleAttrCardInfoLevelDataCtrl.FormatValue(value);

        var next = row == null ? null : BattleAttrCardQualityLevelConfTable.Instance.GetRecord(row.Quality, level + 1);
        maxLevelHintGo?.SetActive(!isInSlot && row != null && next == null);
        CardOwnCounterInfoGo.SceneObject.SetActive(!isInSlot && next != null);
        if (next == null) return level;
        CardOwnCounterInfoGo.Value = (float)spare / Math.Max(next.NeedCardsNum, 1);
        TextSliderHint.Text = $"{spare}/{next.NeedCardsNum}";
        return level;
    }

    public void RefreshUsingHint() => UsingHintGo.SetActive(IsInUse && !isInSlot);

    public void ShowUseAnimation()
    {
        ImageAttrIcon.StopTweens();
        UiAnimationUtil.ShowUIZoomForOpenAnimation(ImageAttrIcon.Transform, 1, defaultFirstBeginScale: 0, AppearSeconds, Ease.OutBack);
        UiAnimationUtil.DoImageFade(ImageAttrIcon, 0, 1, AppearSeconds, Ease.OutCubic);
    }

    /// <summary>Flies the attribute's picture to the profile, where it now counts.</summary>
    public void ShowAttrIconFlyEffect() => UiUtil.FlyCopy(ImageAttrIcon, panel?.ButtonProfile);

    /// <summary>Lays the card into the first empty slot, or says why not.</summary>
    public void DoTryToAutoUseCard()
    {
        if (panel == null) return;
        if (IsInUse) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_already_activated);
        else if (panel.FindFreeEmptyCardSlot() is not { } slot)
            UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_no_empty_card_slot_to_activate);
        else
        {
            panel.PlaceCard(card, slot);
            RefreshUsingHint();
            ShowAttrIconFlyEffect();
            GameSoundManager.Instance.PlaySfxCardUseOk();
        }
    }

    public BattleAttr GetCardBattleAttr() => card;

    protected override void OnWake()
    {
        ButtonViewInfo.OnTap(() => UIBattleAttrCardInfo.ShowUI(card));
        ButtonCard.OnTap(DoTryToAutoUseCard);
    }
}
