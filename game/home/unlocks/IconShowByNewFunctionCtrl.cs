namespace Zolm.Logic.Ui;

/// <summary>Shows an object while a function is open or, if the object is a lock, while it isn't.</summary>
public sealed class IconShowByNewFunctionCtrl : Component
{
    public string functionKey = "";
    public SceneObject? IconGo;

    /// <summary>Makes <see cref="IconGo"/> a lock; a tap on this tells what opens it.</summary>
    public Button? ButtonLocked;

    /// <summary>The shop's page, if the object is one of its blocks.</summary>
    public PanelHomeShopCtrl? HomeShopCtrl;

    protected override void OnWake() => ButtonLocked?.OnTap(ExplainLock);

    // A panel can be drawn once before its first update.
    protected override void OnStart() => Refresh();

    protected override void OnUpdate() => Refresh();

    void Refresh()
    {
        if (functionKey == "" || IconGo == null) return;
        var isOpen = NewFunctionUtil.IsFunctionOpenEnable(functionKey);
        var isShown = ButtonLocked == null ? isOpen : !isOpen;
        if (IconGo.ActiveSelf == isShown) return;
        IconGo.SetActive(isShown);
        HomeShopCtrl?.RefreshScrollViewLayout();
    }

    void ExplainLock()
    {
        if (NewFunctionOpenConfTable.Instance.GetRecord(functionKey) is { DisableDescription: not "" })
            UiUtil.ShowHintOfKey(LanguageKeysConst.FunctionClosedHint(functionKey));
    }
}
