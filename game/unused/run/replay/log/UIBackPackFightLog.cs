namespace Zolm.Logic.Ui;

/// <summary>An empty log that nothing opens; players see <see cref="UIBattleLog"/>.</summary>
public sealed class UIBackPackFightLog : UIPanelLogic
{
    public Button ButtonClose = null!;

    public override void OnUIAwake() => CloseOn(ButtonClose);
}
