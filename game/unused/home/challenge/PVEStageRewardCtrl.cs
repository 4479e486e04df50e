namespace Zolm.Logic.Ui;

public sealed partial class PVEStageRewardCtrl
{
    public void ResetToNoData()
    {
        stage = null;
        Refresh();
    }
}
