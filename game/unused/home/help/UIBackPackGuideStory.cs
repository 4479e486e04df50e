namespace Zolm.Logic.Ui;

public sealed partial class UIBackPackGuideStory
{
    public void LoadShowZhenRong()
    {
        ShowZhenRongGo.SetActive(true);
        ZhenRongViewCtrl.LoadZhenRong(showZhenRongId, localFile: false);
    }
}
