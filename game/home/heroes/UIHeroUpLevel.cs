namespace Zolm.Logic.Ui;

/// <summary>Raises a hero's level for coins and badges, and shows what the next level and all earlier ones give.</summary>
public sealed class UIHeroUpLevel : HeroGrowthPanel
{
    static readonly PerWorld<int> heroCode = new();

    /// <summary>Set it before opening.</summary>
    public static ref int HeroCode => ref heroCode.Value;

    public Button ButtonUpNormal = null!;
    public Button ButtonUpGray = null!;
    public Label TextLevelNow = null!;
    public Label TextLevelNext = null!;
    public SceneObject CostFragmentGo = null!;
    public Label TextCostFragment = null!;
    public Image ImageHeroFragment = null!;
    public SceneObject MaxLevelHintGo = null!;
    public SceneObject NextLevelHintTitleGoTransform = null!;
    public SceneObject NextLevelPropsParentRootGo = null!;
    public Transform NextLevelPropsParentTransform = null!;
    public SceneObject CurrentLevelLeiJiPropsHintRootGo = null!;
    public Transform CurrentLevelLeiJiPropsGoTransform = null!;

    readonly TapPause pause = new(1, typeof(ProtoDoUpgradeLevelRes));

    public static void OpenUI(int heroCode)
    {
        HeroCode = heroCode;
        UIManager.OpenUIAsync<UIHeroUpLevel>();
    }

    public override void OnUIAwake()
    {
        TakeHero(ref HeroCode);
        ButtonUpNormal.OnTap(DoUpAction);
        ButtonUpGray.OnTap(DoUpAction);
        Listen<ProtoDoUpgradeLevelRes>(_ => StartTask(ShowUpResult()));
    }

    public int GetLevel() => Hero?.OwnLevel ?? 0;

    /// <summary>Asks the server for the next level, or says why not.</summary>
    public void DoUpAction()
    {
        if (Hero == null || pause.IsRunning) return;
        if (Hero.NextLevel is not { } next) UiUtil.ShowRefusalOfKey(LanguageKeysConst.ui_text_hero_level_refused_at_top);
        else if (!CanRise(Hero))
        {
            RefuseShort(
                LanguageKeysConst.ui_text_hero_level_refused,
                (ItemCategoryConf.Item, StringUtils.ToInt32(Hero.FragmentItemId), next.CostSelfCardFragment),
                (ItemCategoryConf.Item, ItemConf.Coin, next.CostGold));
        }
        else if (pause.TryBegin())
            UiUtil.AskServer(new ProtoDoUpgradeLevelReq { HeroCode = Hero.Code, HeroUniqueId = Hero.Owned!.Id });
    }

    /// <param name="init">False after a level-up: what has changed then swells.</param>
    public void RefreshLevelInfo(bool init)
    {
        if (Hero == null) return;
        var next = Hero.NextLevel;
        TextLevelNow.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hero_level_now, GetLevel()) ?? "";
        MaxLevelHintGo.SetActive(next == null);
        NextLevelHintTitleGoTransform.SetActive(next != null);
        NextLevelPropsParentRootGo.SetActive(next != null);
        CostParentGo.SetActive(next != null);
        ButtonUpNormal.SceneObject.SetActive(CanRise(Hero));
        ButtonUpGray.SceneObject.SetActive(next != null && !CanRise(Hero));
        if (next != null) ShowNextLevel(Hero, next);
        RefreshNowLevelLeiJiProps(GetLevel());
        if (init) return;
        Swell(CurrentLevelLeiJiPropsGoTransform, .3f);
        Swell(TextLevelNow.Transform, .25f);
    }

    public void LoadHeroNextLevelInfo(HeroGeneralLevelConf? nextLevelConf, Transform parentTrans) =>
        ShowBonuses(nextLevelConf?.AddPlayerAttrs ?? [], parentTrans);

    /// <summary>Sums up the levels from this one down, each attribute where it is first met.</summary>
    public void RefreshNowLevelLeiJiProps(int nowLevel)
    {
        var sums = HeroGeneralLevelConfTable.Instance.List.Where(row => row.Level <= nowLevel).OrderByDescending(row => row.Level)
            .SelectMany(row => row.AddPlayerAttrs)
            .GroupBy(bonus => bonus.Attr, (attr, bonuses) => new AttrBonus<PlayerBackpackAttr>(attr, bonuses.Sum(bonus => bonus.Value)))
            .ToList();
        CurrentLevelLeiJiPropsHintRootGo.SetActive(sums.Count > 0);
        ShowBonuses(sums, CurrentLevelLeiJiPropsGoTransform);
    }

    protected override void Show(HeroConf hero)
    {
        PictureRequest.Replace(ImageHeroFragment, UiUtil.IconPathOf(ItemCategoryConf.Item, StringUtils.ToInt32(hero.FragmentItemId)));
        RefreshLevelInfo(init: true);
    }

    static bool CanRise(HeroConf hero) => hero.Owned != null && ItemDataService.IsHeroAbleToUpLevel(hero.Code);

    static void Swell(Transform part, float seconds)
    {
        part.StopTweens();
        part.LocalScale = new Vector3(.5f);
        part.TweenScale(1.2f, seconds).Then(() => part.TweenScale(1, .1f));
    }

    void ShowNextLevel(HeroConf hero, HeroGeneralLevelConf next)
    {
        TextLevelNext.Text = $"{next.Level}";
        TextCostCoin.Text = CostText(Purse.CountOf(ItemConf.Coin), next.CostGold);
        TextCostFragment.Text = CostText(Purse.CountOf(StringUtils.ToInt32(hero.FragmentItemId)), next.CostSelfCardFragment);
        CostFragmentGo.SetActive(next.CostSelfCardFragment > 0);
        LoadHeroNextLevelInfo(next, NextLevelPropsParentTransform);
    }

    IEnumerator ShowUpResult()
    {
        GameSoundManager.Instance.PlaySfxHeroUpgraded();
        Celebrate();
        yield return PerformanceUtil.NewWaitForSeconds(.3f);
        RefreshLevelInfo(init: false);
        pause.End();
    }
}
