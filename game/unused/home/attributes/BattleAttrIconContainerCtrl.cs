namespace Zolm.Logic.Ui;

public sealed partial class BattleAttrIconContainerCtrl
{
    /// <summary>For callers that prepare the pictures first. They need no preparing.</summary>
    public void Init()
    { }
}
