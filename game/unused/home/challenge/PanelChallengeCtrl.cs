using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

public sealed partial class PanelChallengeCtrl
{
    const int MockPassRounds = 15;

    public static void DoStartPVEGame(string pveStageCode) => BackpackDataService.DoStartPVEGame(pveStageCode);

    /// <summary>For developers: marks the stage of the last run as passed in the local store.</summary>
    public void MockPassStage()
    {
        if (!AppSetting.IsEnableDevGmDebug()) return;
        var run = MockDb.getPlayerBackpackData();
        run.onPlayerPassStage(StringUtils.ToInt32(run.pveUsingStageCode), MockPassRounds);
        MockDb.SavePlayerBackpackBean(run);
    }
}
