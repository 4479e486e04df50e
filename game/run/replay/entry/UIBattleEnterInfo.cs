/*
 * Plays the versus intro while a replay gets ready. LoadPlayersData fills in names and avatars
 * and, once both avatars have settled, UIBattleEnterEffectReady is fired; the loading panel then
 * calls ShowBattleEnterEffect when its bar is full. Where no such panel is open, OnUIUpdate starts
 * the show itself. The show is a chain of tweens whose last link, End, fires the event that the
 * fight scene's clock waits for and closes the panel.
 */
namespace Zolm.Logic.Ui;

/// <summary>The versus intro: two halves slam together, a hero on each. Its end starts the replay's clock.</summary>
public sealed partial class UIBattleEnterInfo : UIPanelLogic
{
    const float SlideSeconds = .3f;
    const float HoldSeconds = 1.4f;
    const float FadeSeconds = .5f;
    const float OffScreen = 1200;
    const float Creep = 100;

    static readonly PerWorld<UIBattleEnterInfo?> instance = new();

    // Player A stands at the bottom and B at the top, whichever is the own side. The blocks rest in the middle.
    public Transform PlayerTopTransform = null!;
    public Transform PlayerBottomTransform = null!;
    public Image BgTopImage = null!;
    public Image BgBottomImage = null!;
    public Image vsImage = null!;
    public SceneObject ClashGo = null!;
    public Label TextBattleStart = null!;
    public Label TextPlayerNameTop = null!;
    public Label TextPlayerNameBottom = null!;
    public Skeleton SkeletonGraphicTop = null!;
    public Skeleton SkeletonGraphicBottom = null!;

    int awaitedAvatars;
    bool isFightLoaded, hasBegun;

    public static UIBattleEnterInfo? Instance { get => instance.Value; private set => instance.Value = value; }

    public override void OnUIAwake()
    {
        HidePlayers();
        Instance = this;
        // Each report overwrites the flag, so a load that starts over lowers it again. The pattern
        // matches a boxed float only; an int 1 would leave it false.
        Listen(ZolmEvent.UIFightSceneLoadProgress, report => isFightLoaded = report.Param1 is >= 1f);
        GameSoundManager.Instance.PlaySfxBattleBeginStart();
    }

    public override void OnUIStart() => LoadPlayersData();

    // The cover starts it; but a server can have that closed, or replaced, while the fight loads. Only others open UIBattleLoader.
    public override void OnUIUpdate()
    {
        if (hasBegun || !isFightLoaded || awaitedAvatars > 0) return;
        if (!UIManager.IsUIOpenOrLoading<UIBattleMatching>() && !UIManager.IsUIOpenOrLoading("UIBattleLoader")) ShowBattleEnterEffect();
    }

    public override void OnUIDestroy()
    {
        // A newer panel may already have put itself in Instance; an older one must not clear that
        // on its way out.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    public void HidePlayers()
    {
        PlayerTopTransform.AnchoredPosition = PlayerTopTransform.AnchoredPosition with { X = OffScreen };
        PlayerBottomTransform.AnchoredPosition = PlayerBottomTransform.AnchoredPosition with { X = -OffScreen };
    }

    public void LoadPlayersData()
    {
        if (BackpackDataService.BattleResultNotifyRes is not { } push) return;
        var (a, b) = (push.Result?.FightPlayerInfoA ?? new(), push.Result?.FightPlayerInfoB ?? new());
        LoadPlayersData(a.PlayerName, a.HeroConfId, b.PlayerName, b.HeroConfId);
    }

    public void LoadPlayersData(string playerAName, int playerAHeroId, string playerBName, int playerBHeroId)
    {
        (TextPlayerNameBottom.Text, TextPlayerNameTop.Text) = (FighterName.Shortened(playerAName), FighterName.Shortened(playerBName));
        // Set to 2 before either load, because LoadAvatar may settle at once. Counted up load by
        // load, the number could fall back to 0 after the first and announce readiness too early.
        awaitedAvatars = 2;
        LoadAvatar(SkeletonGraphicBottom, playerAHeroId);
        LoadAvatar(SkeletonGraphicTop, playerBHeroId);
    }

    public void CheckAllAvatarsOK()
    {
        if (awaitedAvatars == 0) EventManager.FireEvent(ZolmEvent.UIBattleEnterEffectReady);
    }

    public void ShowBattleEnterEffect()
    {
        hasBegun = true;
        Transform.SetAsLastSibling();
        HidePlayers();
        Slam(BgTopImage.Transform, fromY: 300);
        Slam(BgBottomImage.Transform, fromY: -300).Then(() => ClashGo.SetActive(true));
        Pass(PlayerBottomTransform, way: 1, ShowBgBottomAnimation);
        // The top player's pass carries the end: .3 s to come in, 1.4 s of creeping and .5 s of
        // fading, so End comes after 2.2 s. Both players have left by then, at 2 s.
        Pass(PlayerTopTransform, way: -1, () =>
        {
            ShowBgTopAnimation();
            vsImage.TweenAlpha(0, FadeSeconds).Then(End);
        });
        CallOut(TextBattleStart.Transform);
    }

    public void ShowBgTopAnimation() => BgTopImage.TweenAlpha(0, FadeSeconds);

    public void ShowBgBottomAnimation() => BgBottomImage.TweenAlpha(0, FadeSeconds);

    static Tween Slam(Transform half, float fromY)
    {
        // The resting place is read before the half is moved, since the tween must bring it back
        // to just there.
        var rest = half.AnchoredPosition;
        half.AnchoredPosition += new Vector2(0, fromY);
        return half.TweenAnchoredY(rest.Y, SlideSeconds / 2).Eased(Ease.InQuad);
    }

    /// <summary>
    /// With way 1 the player comes from -1200 to 0, creeps to 100 and leaves for 1300; way -1
    /// mirrors that. The callback runs as the exit starts, not when it ends.
    /// </summary>
    static void Pass(Transform player, int way, Action leaves) =>
        player.TweenAnchoredX(0, SlideSeconds).Then(() => player.TweenAnchoredX(way * Creep, HoldSeconds).Then(() =>
        {
            player.TweenAnchoredX(way * (OffScreen + Creep), SlideSeconds);
            leaves();
        }));

    static void End()
    {
        EventManager.FireEvent(ZolmEvent.UIBattleEnterEffectDone);
        UIManager.CloseUI<UIBattleEnterInfo>();
    }

    void CallOut(Transform words)
    {
        TextBattleStart.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_fight_versus)!;
        words.TweenScale(.8f, SlideSeconds).Then(() => words.TweenScale(.7f, HoldSeconds).Then(() =>
        {
            TextBattleStart.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_fight_go)!;
            words.TweenScale(1, SlideSeconds).Then(() => words.SceneObject.SetActive(false));
        }));
    }

    /// <summary>
    /// A hero with nothing to load counts as settled too; otherwise the count would not reach 0 and
    /// readiness would not be announced.
    /// </summary>
    void LoadAvatar(Skeleton view, int heroId)
    {
        if (HeroConfTable.Instance.GetRecord(heroId) is { Appearance: not "" } hero) HeroAvatar.Load(view, hero, OnAvatarSettled);
        else OnAvatarSettled();
    }

    void OnAvatarSettled()
    {
        awaitedAvatars--;
        CheckAllAvatarsOK();
    }
}
