namespace Zolm.Logic.Ui;

public sealed partial class PanelHomeCardPanelCtrl
{
    public static Dictionary<int, int> BuildDropWeights() => CardLottery.Weights();
}
