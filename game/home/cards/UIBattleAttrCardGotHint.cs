namespace Zolm.Logic.Ui;

/// <summary>Turns over the card that was just drawn. It changes nothing itself.</summary>
public sealed class UIBattleAttrCardGotHint : UIPanelLogic
{
    static readonly PerWorld<BattleAttr> Card = new(BattleAttr.BattleAttrPowerFactor);
    static readonly PerWorld<Action?> NextCallback = new();

    public SceneObject TitleDescGo = null!;
    public Button ButtonGot = null!;
    public Button ButtonClose = null!;
    public Transform CardInfoRootTransform = null!;
    public PanelHomeCardOwnCtrl CardOwnCtrl = null!;
    public Label TextDesc = null!;
    public Label TextEffect = null!;
    public Transform CardBack = null!;
    public SceneObject EffectBlastGo = null!;
    public SceneObject EffectLightingLoopGo = null!;
    public BattleAttrIconContainerCtrl attrIconContainerCtrl = null!;

    Action? callback;

    /// <summary>Presents a card in place of one that is being presented, whose callback is then never called.</summary>
    public static void ShowUI(BattleAttr battleAttr, Action? whenClosed)
    {
        (Card.Value, NextCallback.Value) = (battleAttr, whenClosed);
        UIManager.OpenUIAsync<UIBattleAttrCardGotHint>();
    }

    public static void ShowGoAppearAnimation(SceneObject go)
    {
        go.SetActive(true);
        UiAnimationUtil.ShowUIZoomForOpenAnimation(go.Transform, beginAlpha: 1, defaultFirstBeginScale: 0, .4f, Ease.OutBack);
    }

    public override void OnUIAwake()
    {
        (callback, NextCallback.Value) = (NextCallback.Value, null);
        ButtonGot.OnTap(CloseUI);
        ButtonClose.OnTap(CloseUI);
    }

    public override void OnUIEnable()
    {
        GameSoundManager.Instance.PlaySfxCardGot();
        ShowAnimation();
    }

    public void CloseUI()
    {
        callback?.Invoke();
        callback = null;
        UIManager.CloseUI<UIBattleAttrCardGotHint>();
    }

    public void ShowAnimation()
    {
        SceneObject[] later =
            [TitleDescGo, ButtonGot.SceneObject, ButtonClose.SceneObject, EffectBlastGo, EffectLightingLoopGo, TextDesc.SceneObject];
        foreach (var part in later) part.SetActive(false);
        LoadCardInfo();
        StartTask(IEShowAnimation());
    }

    public void LoadCardInfo()
    {
        CardOwnCtrl.LoadContent(null, attrIconContainerCtrl, Card.Value, activatedPurpose: false);
        CardOwnCtrl.ButtonViewInfo.SceneObject.SetActive(false);
        TextDesc.Text = $"{CardOwnCtrl.TextAttrName.Text}\n{CardOwnCtrl.TextVal.Text}";
        TextEffect.Text = LanguageTextManager.GetText(LanguageKeysConst.CardDescription((int)Card.Value)) ?? "";
        CardInfoRootTransform.SceneObject.SetActive(false);
    }

    IEnumerator IEShowAnimation()
    {
        const float TurnSeconds = .3f;
        EffectBlastGo.SetActive(true);
        CardBack.LocalScale = Vector3.One;
        CardBack.TweenScale(new Vector3(0, 1.15f, 1), TurnSeconds).Eased(Ease.InBack);
        yield return PerformanceUtil.NewWaitForSeconds(TurnSeconds);

        EffectLightingLoopGo.SetActive(true);
        CardInfoRootTransform.SceneObject.SetActive(true);
        CardInfoRootTransform.LocalScale = Vector3.Zero;
        CardInfoRootTransform.TweenScale(1, .9f).Eased(Ease.OutElastic);
        yield return PerformanceUtil.NewWaitForSeconds(.25f);

        TextDesc.SceneObject.SetActive(true);
        yield return PerformanceUtil.NewWaitForSeconds(.35f);

        ButtonClose.SceneObject.SetActive(true);
        ShowGoAppearAnimation(ButtonGot.SceneObject);
        ShowGoAppearAnimation(TitleDescGo);
    }
}
