namespace Zolm.Logic.Ui;

/// <summary>The fortune teller's tent; <see cref="PanelHomeCardPanelCtrl"/> does its work.</summary>
public sealed class UIHomeCard : UIPanelLogic
{
    public Button ButtonClose = null!;

    public override void OnUIAwake() => CloseOn(ButtonClose);
}
