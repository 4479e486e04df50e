namespace Zolm.Logic.Ui;

/// <summary>A hero's portrait on the shelf: with its stars and copies, or grey with its price or its stage.</summary>
public sealed partial class PanelHomeHeroItemCtrl : Component
{
    public Button ButtonCard = null!;
    public Image CardBgImage = null!;
    public Image HeroBigImage = null!;
    public Label TextHeroName = null!;
    public HeroClassTags ClassTags = null!;
    public SceneObject selectedEffectGo = null!;
    public SceneObject usingHintGo = null!;
    public HeroStarCtrl StarCtrl = null!;
    public Slider SliderStarNeedCards = null!;
    public Label TextStarHint = null!;
    public SceneObject NotOwnHintGo = null!;
    public Image ImageTerms = null!;
    public Label TextTerms = null!;

    /// <summary>Stands in the place of the price's currency while the hero isn't sold yet.</summary>
    public Sprite Padlock = null!;

    PanelHomeHeroCtrl? page;
    HeroConf hero = null!;

    public bool IsOwn() => !NotOwnHintGo.ActiveSelf;

    public bool IsUsing() => usingHintGo.ActiveSelf;

    public HeroConf GetHeroConf() => hero;

    public bool IsMatchFilterCondition(int heroClassDisplayType) =>
        heroClassDisplayType == PanelHomeHeroCtrl.AllClasses || heroClassDisplayType == hero.RoleClass;

    public void LoadHeroItemInfo(PanelHomeHeroCtrl homeHeroCtrl, HeroConf heroConf, bool own, bool isUsing)
    {
        (page, hero) = (homeHeroCtrl, heroConf);
        TextHeroName.Text = hero.ShownName;
        UiUtil.RefreshHeroBigImage(HeroBigImage, hero);
        RefreshClassTag((RoleClass)hero.RoleClass);
        RefreshOwnInfo(own);
        SetClickedState(false);
        SetCardUsing(isUsing);
    }

    public void RefreshOwnInfo(bool own)
    {
        UiUtil.SetImageNormalOrGrayState(HeroBigImage, gray: !own);
        UiUtil.SetImageNormalOrGrayState(CardBgImage, gray: !own);
        NotOwnHintGo.SetActive(!own);
        SliderStarNeedCards.SceneObject.SetActive(own);
        RefreshStarLevelInfo();
        if (!own) ShowTerms();
    }

    public void RefreshStarLevelInfo()
    {
        StarCtrl.InitStarInfo(hero.OwnStars);
        (TextStarHint.Text, SliderStarNeedCards.Value) = hero.NextStar is { } next
            ? ($"{hero.Copies}/{next.CostSelfCard}", (float)hero.Copies / Math.Max(next.CostSelfCard, 1))
            : (LanguageTextManager.GetText(LanguageKeysConst.ui_text_hero_copies_at_top, hero.Copies) ?? "", 0);
    }

    public void SetCardUsing(bool isUsing) => usingHintGo.SetActive(isUsing);

    public void SetClickedState(bool clicked) => selectedEffectGo.SetActive(clicked);

    public void RefreshClassTag(RoleClass roleClass) => ClassTags.Show(roleClass);

    protected override void OnWake() => ButtonCard.OnTap(() => page?.OnCardClicked(this, showAnimation: true));

    void ShowTerms()
    {
        TextTerms.Text = hero.IsLocked ? hero.ShortLockedHint : $"{hero.BuyPrice}";
        if (hero.IsLocked) ImageTerms.Sprite = Padlock;
        else PictureRequest.Replace(ImageTerms, UiUtil.IconPathOf(ItemCategoryConf.Item, hero.BuyType));
    }
}
