using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>The layer that is always open above all panels: hints, errors, masks, flying gains, the marquee and the black fade.</summary>
public sealed partial class UISystemNotify : UIPanelLogic
{
    public SystemPopHintMsgManagerCtrl PopHintMsgManagerCtrl = null!;
    public SceneObject OperMaskGo = null!;
    public SceneObject PayOperMaskGo = null!;
    public ImageAlphaChangeForeverCtrl NetworkErrorHintCtrl = null!;
    public SceneObject effectItemPurpleQuality = null!;
    public SceneObject effectItemYellowQuality = null!;
    public SceneObject effectItemPurpleQualityInMask = null!;
    public SceneObject effectItemYellowQualityInMask = null!;
    public SceneObject EffectManagerTemplate = null!;

    SceneObject? effectManager;

    /// <summary>The live layer; null before it has opened and once it is destroyed.</summary>
    public static UISystemNotify? Instance
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>What the image of something disabled is drawn with.</summary>
    public Material ImageGrayMaterial => Material.Grey;

    public override void OnUIAwake()
    {
        Instance = this;
        // The effects come and go with this layer: the boot scene can name no pictures, and a hot update destroys those loaded.
        effectManager = EffectManagerTemplate.CopyTo(null, EffectManagerTemplate.Name);
        _ = GuideManager.Instance;
        Listen(ZolmEvent.ItemTimesChanged, HandleItemTimesChanged);
        Listen<ProtoServerErrorNotifyRes>(ShowServerErrorHint);
        Listen<ProtoPlayerEnterRankPVENotify>(IgnoreRankNews);
    }

    public override void OnUIStart() => ItemGotFlyBeginPos = defaultItemGotFlyBeginPos = flyIconTemplateGo.Transform.Position;

    public override void OnUIUpdate() => FeedMarquee();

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

    /// <inheritdoc cref="UiUtil.SetImageNormalOrGrayState"/>
    public void SetImageNormalOrGrayState(Image? image, bool gray) => UiUtil.SetImageNormalOrGrayState(image, gray);

    public bool IsImageGray(Image? image) => UiUtil.IsImageGray(image);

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

    // Heard, so that the push doesn't count as one that nobody handles; the game announces no ranks.
    void IgnoreRankNews(ProtoPlayerEnterRankPVENotify news) { }
}
