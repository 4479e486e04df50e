namespace Zolm.Logic.Ui;

public sealed partial class PanelGuideItemMenuStateCtrl
{
    public bool IsLocked() => Locked;
}
