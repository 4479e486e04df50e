namespace Zolm.Logic.Ui;

public sealed partial class PanelGuideItemsGroupCtrl
{
    public void InitMyGroupItems() => itemIds = ListChains();
}
