namespace Zolm.Logic.Ui;

/// <summary>The training yard; <see cref="PanelHomeTrainingCtrl"/> does its work.</summary>
public sealed class UIHomeTraining : UIPanelLogic
{
    public Button ButtonClose = null!;

    public override void OnUIAwake() => CloseOn(ButtonClose);
}
