using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>The layer that is always open above all panels: hints, errors, masks, flying gains, the marquee and the black fade.</summary>
public sealed partial class UISystemNotify : UIPanelLogic
{
    static readonly Color MarqueeColour = Color.Parse("#FF9F88");
    static readonly PerWorld<List<ICurrencyBar>> GameResCtrlList = new(() => []);
    static readonly PerWorld<Vector3> DefaultItemGotFlyBeginPos = new();
    static readonly PerWorld<Vector3> itemGotFlyBeginPos = new();
    static readonly PerWorld<UISystemNotify?> instance = new();

    public SystemPopHintMsgManagerCtrl PopHintMsgManagerCtrl = null!;
    public SceneObject OperMaskGo = null!;
    public SceneObject PayOperMaskGo = null!;
    public ImageAlphaChangeForeverCtrl NetworkErrorHintCtrl = null!;
    public SceneObject effectItemPurpleQuality = null!;
    public SceneObject effectItemYellowQuality = null!;
    public SceneObject effectItemPurpleQualityInMask = null!;
    public SceneObject effectItemYellowQualityInMask = null!;
    public SceneObject EffectManagerTemplate = null!;
    public CanvasGroup FlyingGains = null!;
    public AnimationUIFlyIconEffectCtrl flyIconTemplateGo = null!;
    public AnimationUIFlyResGotNumCtrl FlyTextResGotGo = null!;
    public PaoMaDengHintTextCtrl PaoMaDengTemplateGo = null!;
    public Transform PaoMaDengGoParentTransform = null!;
    public Image ImageDayNightBlackMask = null!;

    readonly MarqueeLines marquee = new();
    GainFlights flights = null!;
    SceneObject? effectManager;

    /// <summary>The live layer; null before it has opened and once it is destroyed.</summary>
    public static UISystemNotify? Instance
    {
        get => instance.Value.OrNull();
        private set => instance.Value = value;
    }

    /// <summary>The point of the world that gains fly from.</summary>
    public static Vector3 ItemGotFlyBeginPos { get => itemGotFlyBeginPos.Value; private set => itemGotFlyBeginPos.Value = value; }

    /// <summary>Money is flying to its bar, and would cover whatever opens now.</summary>
    public bool AreGainsInTheAir => flights.AreAnyInTheAir;

    public override bool OutlivesScreens => true;

    public override void OnUIAwake()
    {
        Instance = this;
        flights = new GainFlights(flyIconTemplateGo, FlyTextResGotGo);
        // The effects come and go with this layer: the boot scene can name no pictures, and a hot update destroys those loaded.
        effectManager = EffectManagerTemplate.CopyTo(null, EffectManagerTemplate.Name);
        _ = GuideManager.Instance;
        Listen(ZolmEvent.ItemTimesChanged, ItemChangeNotices.Show);
        Listen<ProtoServerErrorNotifyRes>(ShowServerErrorHint);
        Listen<ProtoPlayerEnterRankPVENotify>(IgnoreRankNews);
    }

    public override void OnUIStart() => ItemGotFlyBeginPos = DefaultItemGotFlyBeginPos.Value = flyIconTemplateGo.Transform.Position;

    public override void OnUIUpdate()
    {
        // They stand still during a pause, and would cover the window that has brought it.
        FlyingGains.Alpha = Time.Scale > 0 ? 1 : 0;
        ItemChangeNotices.ShowNewHeroes();
        if (marquee.TakeNext() is not { } line) return;
        var banner = PaoMaDengTemplateGo.CopyTo(PaoMaDengGoParentTransform);
        banner.SceneObject.SetActive(true);
        banner.ShowHintInfo(this, line, MarqueeColour, marquee.Seconds);
    }

    public override void OnUIDestroy() => effectManager.OrNull()?.Destroy();

    /// <summary>Pops up a text in place of the one before, unless that one bears the same key.</summary>
    public void ShowHintInfoWhite(string? hintInfo, string? msgKey = null) => PopHintMsgManagerCtrl.ShowSystemPopMsg(msgKey, hintInfo);

    /// <summary>Pops up an error, which looks like any other hint.</summary>
    public void ShowErrorHintInfoRed(string? hintInfo, string? msgKey = null) => ShowHintInfoWhite(hintInfo, msgKey);

    /// <summary>Pops up a guide's remark on light paper, beside the normal hint.</summary>
    public void ShowHintInfoQinSe(string? hintInfo, string? msgKey = null) =>
        PopHintMsgManagerCtrl.ShowSystemPopMsgQianSe(msgKey, hintInfo);

    /// <summary>Blocks all input unseen, while a screen moves.</summary>
    public void SetOperMaskState(bool enable) => OperMaskGo.SetActive(enable);

    /// <summary>Blocks all input and asks to wait, while an advert runs.</summary>
    public void SetPayOperMaskSceneObjectState(bool show) => PayOperMaskGo.SetActive(show);

    /// <summary>Pops up the text of a server's refusal, with its arguments filled in where they fit.</summary>
    public void ShowServerErrorHint(ProtoServerErrorNotifyRes? error)
    {
        if (error == null) return;
        var isKnown = GameExceptionCodeTable.Instance?.GetRecord(error.Code) != null;
        var text = isKnown ? LanguageTextManager.GetText(LanguageKeysConst.Error(error.Code), [.. error.Argument]) : null;
        var unknown = LanguageTextManager.GetText(LanguageKeysConst.ui_text_unknown_error) ?? "未知错误：{0}";
        ShowErrorHintInfoRed(text ?? string.Format(CultureInfo.InvariantCulture, unknown, error.Code));
    }

    /// <summary>Gives an epic or better item its glow, as the only child of the parent.</summary>
    public void ShowBackpackItemQualityEffect(int itemId, Transform parent, bool inMask)
    {
        var template = (BackpackItemQuality?)BackpackItemConfTable.Instance.GetRecord(itemId)?.Quality switch
        {
            > BackpackItemQuality.Epic => inMask ? effectItemYellowQualityInMask : effectItemYellowQuality,
            BackpackItemQuality.Epic => inMask ? effectItemPurpleQualityInMask : effectItemPurpleQuality,
            _ => null,
        };
        if (template == null || parent.ChildCount > 0) return;
        var glow = template.CopyTo(parent);
        glow.Transform.Position = parent.Position;
        glow.SetActive(true);
    }

    public static void SetItemGotFlyBeginPos(Vector3 pos) => ItemGotFlyBeginPos = pos;

    public static void SetItemGotFlyBeginPosAsDefaultPos() => ItemGotFlyBeginPos = DefaultItemGotFlyBeginPos.Value;

    /// <summary>Lets gains fly to a bar; the one added last is asked first.</summary>
    public static void AddGameResCtrl(ICurrencyBar resCtrl)
    {
        if (!GameResCtrlList.Value.Contains(resCtrl)) GameResCtrlList.Value.Add(resCtrl);
    }

    public static void RemoveGameResCtrl(ICurrencyBar resCtrl) => GameResCtrlList.Value.Remove(resCtrl);

    /// <summary>Flies a gain to the bar that shows the item, if there is one. The first icon to land reports the change.</summary>
    public static void ShowItemGotFlyEffect(ItemTimesChangedEvent? change, int itemId, long addCount, int screenBeginFlyRange)
    {
        if (Instance is not { } layer || BarShowing(itemId) is not { } bar) return;
        layer.flights.FlyGain(change, itemId, addCount, ItemGotFlyBeginPos, bar.GetItemIdAbleToFlyInToPos(itemId), screenBeginFlyRange);
    }

    /// <summary>Flies icons, close behind each other, between two points of the world. Without a sprite they show the item.</summary>
    public void ShowIconFlyEffect(
        ItemTimesChangedEvent? change, Sprite? sprite, int itemId, int flyCount, Vector3 beginPos, Vector3 toPos,
        int screenBeginFlyRange) =>
        flights.FlyIcons(change, sprite, itemId, flyCount, beginPos, toPos, screenBeginFlyRange);

    /// <summary>Lets a gained amount rise from a point of the world and fade, with the picture of an item.</summary>
    public void ShowResGotNumFlyEffect(
        long gotCount, Vector3 beginPos, float delayTimeToShow, int screenBeginFlyRange, float moveScreenYHeight,
        int itemId = 0) =>
        flights.FlyNumber(gotCount, beginPos, delayTimeToShow, screenBeginFlyRange, moveScreenYHeight, itemId);

    public void OnPaoMaDengMsgDisplayEnd() => marquee.EndShowing();

    /// <summary>Fades the screen to black, where it stays.</summary>
    public void ShowSceneLoaderBlackEffect(float animationTime) => FadeBlack(0, 1, animationTime);

    /// <summary>Brings the screen back from black.</summary>
    public void EndSceneLoaderBlackEffect(float animationTime) =>
        FadeBlack(1, 0, animationTime).Then(() => ImageDayNightBlackMask.SceneObject.SetActive(false));

    /// <summary>Loads a locale behind the fade, calls back, and builds the home screen anew if it shows. Store the locale first.</summary>
    public void DoSwitchLanguageToLocale(string locale, Action? callback = null) => StartTask(LanguageSwitch.Run(this, locale, callback));

    static ICurrencyBar? BarShowing(int itemId) =>
        GameResCtrlList.Value.FindLast(bar => bar.IsItemIdAbleToFlyIn(itemId, false))
        ?? (GameResCtrlList.Value is [var first, ..] && first.IsItemIdAbleToFlyIn(itemId, true) ? first : null);

    Tween FadeBlack(float from, float to, float seconds)
    {
        ImageDayNightBlackMask.SceneObject.SetActive(true);
        ImageDayNightBlackMask.StopTweens();
        ImageDayNightBlackMask.Alpha = from;
        ImageDayNightBlackMask.TakesPointer = to > 0;
        return ImageDayNightBlackMask.TweenAlpha(to, seconds).Eased(Ease.OutQuart).OnSeenTime();
    }

    // Heard, so that the push doesn't count as one that nobody handles; the game announces no ranks.
    void IgnoreRankNews(ProtoPlayerEnterRankPVENotify news) { }
}
