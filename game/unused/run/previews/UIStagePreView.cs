namespace Zolm.Logic.Ui;

public sealed partial class UIStagePreView
{
    public static void OpenUI(int stageCode)
    {
        currentStageCode = stageCode;
        UIManager.OpenUIAsync<UIStagePreView>();
    }

    public void Test()
    {
        currentStageCode = 2;
        RefreshStageInfoUI();
    }
}
