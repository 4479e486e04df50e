namespace Zolm.Logic.Ui;

public sealed partial class UIBackPackBattleRoundHome
{
    public PanelEventDetailCtrl EventDetailCtrl => GetComponentInChildren<PanelEventDetailCtrl>(includeInactive: true)!;
}
