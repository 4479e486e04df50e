namespace Zolm.Logic.Ui;

public sealed partial class PlayerAttrIconCtrl
{
    public void EmptyIcon() => Show(null);
}
