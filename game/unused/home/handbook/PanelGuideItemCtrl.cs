using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

public sealed partial class PanelGuideItemCtrl
{
    public void TestLoad() => LoadItem(itemId, group);

    /// <summary>For developers: lets the reward wait again.</summary>
    public void TestState()
    {
        if (!AppSetting.IsEnableDevGmDebug()) return;
        MockDb.GetPlayersBean().SetGuideItemState(itemId, BackpackItemGuideState.UnLockedNotClaim);
        TestLoad();
    }
}
