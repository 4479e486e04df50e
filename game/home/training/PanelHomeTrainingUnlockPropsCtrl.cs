namespace Zolm.Logic.Ui;

/// <summary>The last row of a training page: it sells the next attributes of its group.</summary>
public sealed class PanelHomeTrainingUnlockPropsCtrl : Component
{
    public Label TextDescName = null!;
    public PriceButton ButtonUnlock = null!;

    PanelHomeTrainingPanelPropsGroupCtrl? group;

    public void ShowUnlockHint(PanelHomeTrainingPanelPropsGroupCtrl propsGroup, string description, int unlockPrice)
    {
        group = propsGroup;
        TextDescName.Text = description;
        ButtonUnlock.Ask(ItemConf.Coin, unlockPrice);
    }

    protected override void OnWake() => ButtonUnlock.OnBuy(() => group?.DoUnlock());
}
