namespace Zolm.Logic.Ui;

// For a developer to bind to a button. Those that grant goods do nothing without the developer switch.
public sealed partial class UISystemNotify
{
    public int testFlyIconItemId = ItemConf.Money;
    public int testFlyCount;
    public SceneObject? testFlyToGo;
    public int testScreenBeginFlyRange = GainFlights.UsualScatter;
}
