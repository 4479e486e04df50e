namespace Zolm.Logic.Ui;

/// <summary>Gives a hero a star for copies of it and coins, and shows what each star gives.</summary>
public sealed class UIHeroUpStar : HeroGrowthPanel
{
    const float CeremonySeconds = 2;

    static readonly PerWorld<int> heroCode = new();

    /// <summary>Set it before opening.</summary>
    public static ref int HeroCode => ref heroCode.Value;

    public Button ButtonUpStarNormal = null!;
    public Button ButtonUpStarGray = null!;
    public HeroClassTags ClassTags = null!;
    public HeroStarCtrl StarCtrl = null!;
    public Image ImageHead = null!;
    public Slider SliderStarNeedCards = null!;
    public Label TextStarHint = null!;
    public SceneObject MaxLevelHintGo = null!;

    /// <summary>For each star, the parent of its attribute lines.</summary>
    public Transform[] StarLevelTransforms = [];

    /// <summary>For each star, what marks its line once it is earned.</summary>
    public SceneObject[] EarnedMarks = [];

    /// <summary>Appears beside the hero, and is stamped into its place as the ceremony ends.</summary>
    public Transform NewStar = null!;

    readonly TapPause pause = new(seconds: 1, typeof(ProtoDoUpgradeStarLevelRes));

    public static void OpenUI(int heroCode)
    {
        HeroCode = heroCode;
        UIManager.OpenUIAsync<UIHeroUpStar>();
    }

    public override void OnUIAwake()
    {
        TakeHero(ref HeroCode);
        ButtonUpStarNormal.OnTap(DoUpStarAction);
        ButtonUpStarGray.OnTap(DoUpStarAction);
        Listen<ProtoDoUpgradeStarLevelRes>(_ => StartTask(ShowUpStarResult()));
    }

    public int GetStarLevel() => Hero?.OwnStars ?? 0;

    /// <summary>Asks the server for the next star, or says why not.</summary>
    public void DoUpStarAction()
    {
        if (Hero == null || pause.IsRunning) return;
        if (Hero.NextStar is not { } next) UiUtil.ShowRefusalOfKey(LanguageKeysConst.ui_text_hero_star_refused_at_top);
        else if (!CanRise(Hero))
        {
            RefuseShort(
                LanguageKeysConst.ui_text_hero_star_refused,
                (ItemCategoryConf.Hero, Hero.Code, next.CostSelfCard), (ItemCategoryConf.Item, ItemConf.Coin, next.CostGold));
        }
        else if (pause.TryBegin())
            UiUtil.AskServer(new ProtoDoUpgradeStarLevelReq { HeroCode = Hero.Code, HeroUniqueId = Hero.Owned!.Id });
    }

    /// <param name="init">False after a new star, which lights by itself.</param>
    public void RefreshStarLevelInfo(bool init)
    {
        if (init) StarCtrl.InitStarInfo(GetStarLevel());
        if (Hero == null) return;
        var next = Hero.NextStar;
        foreach (var (index, mark) in EarnedMarks.Index()) mark.SetActive(index < GetStarLevel());
        MaxLevelHintGo.SetActive(next == null);
        CostParentGo.SetActive(next != null);
        ButtonUpStarNormal.SceneObject.SetActive(CanRise(Hero));
        ButtonUpStarGray.SceneObject.SetActive(next != null && !CanRise(Hero));
        (TextStarHint.Text, SliderStarNeedCards.Value) = next == null
            ? (LanguageTextManager.GetText(LanguageKeysConst.ui_text_hero_stars_at_top) ?? "", 1)
            : (CostText(Hero.Copies, next.CostSelfCard), (float)Hero.Copies / Math.Max(next.CostSelfCard, 1));
        if (next != null) TextCostCoin.Text = CostText(Purse.CountOf(ItemConf.Coin), next.CostGold);
    }

    public void LoadHeroStarAllLevelInfo()
    {
        if (Hero == null) return;
        foreach (var (index, parent) in StarLevelTransforms.Index()) LoadHeroStarLevelInfo(Hero.Code, index + 1, parent);
    }

    public void LoadHeroStarLevelInfo(int heroCode, int level, Transform parentTrans) =>
        ShowBonuses(HeroStarLevelConfTable.Instance.GetRecord(heroCode, level)?.AddPlayerAttrs ?? [], parentTrans);

    public void RefreshClassTag(RoleClass roleClass) => ClassTags.Show(roleClass);

    protected override void Show(HeroConf hero)
    {
        RefreshClassTag((RoleClass)hero.RoleClass);
        UiUtil.RefreshUIHeadIcon(ImageHead, $"{hero.Code}");
        LoadHeroStarAllLevelInfo();
        RefreshStarLevelInfo(init: true);
    }

    static bool CanRise(HeroConf hero) => hero.Owned != null && ItemDataService.IsHeroAbleToUpStar(hero.Code);

    IEnumerator ShowUpStarResult()
    {
        GameSoundManager.Instance.PlaySfxHeroStarUped();
        Celebrate();
        PlayUpLevelEffect();
        ButtonUpStarNormal.GetComponent<MustBeSeen>()!.ComeAnew(inSeconds: CeremonySeconds);
        yield return PerformanceUtil.NewWaitForSeconds(CeremonySeconds);
        NewStar.SceneObject.SetActive(false);
        StarCtrl.OnStarLevelUpTo(GetStarLevel());
        RefreshStarLevelInfo(init: false);
    }

    void PlayUpLevelEffect()
    {
        const float RiseSeconds = 1.5f, StampSeconds = CeremonySeconds - RiseSeconds;
        NewStar.StopTweens();
        NewStar.SceneObject.SetActive(true);
        (NewStar.AnchoredPosition, NewStar.LocalScale, NewStar.LocalAngle) = (Vector2.Zero, Vector3.Zero, 0);
        NewStar.TweenTurn(-720, RiseSeconds);
        NewStar.TweenScale(1, RiseSeconds).Eased(Ease.OutBack).Then(() =>
        {
            // Only now is the hero sure to have the star: the server may tell that after its reply.
            if (StarCtrl.Stars.ElementAtOrDefault(GetStarLevel() - 1) is not { } place) return;
            NewStar.TweenScale(.4f, StampSeconds).Eased(Ease.InBack);
            NewStar.TweenPosition(place.Transform.Position, StampSeconds).Eased(Ease.InBack);
        });
    }
}
