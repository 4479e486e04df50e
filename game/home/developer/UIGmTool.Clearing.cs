using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

public sealed partial class UIGmTool
{
    public Button ButtonClearDataTrain = null!;
    public Button ButtonClearDataCard = null!;
    public Button ButtonClearDataTongXingZheng = null!;
    public Button ButtonClearDataOpenedFunc = null!;
    public Button ButtonClearDataTuJian = null!;
    public Button ButtonClearDataPay = null!;
    public Button ButtonClearDataDaily = null!;
    public Button ButtonClearDataNewUserGuide = null!;
    public Button ButtonClearDataAll = null!;

    void BindClearButtons()
    {
        Bind(ButtonClearDataTrain, ClearTraining);
        ButtonClearDataCard.Clicked.Add(PanelHomeCardPanelCtrl.TestClearAllCardData);
        Bind(ButtonClearDataTongXingZheng, GoldenPass.ForgetJourney);
        Bind(ButtonClearDataOpenedFunc, player => player.OpenedFunctions.Clear());
        Bind(ButtonClearDataTuJian, ClearHandbook);
        Bind(ButtonClearDataPay, player => player.PlayerVariableDataDict.Clear());
        Bind(ButtonClearDataDaily, player => player.PlayerDailyVariableDataDict.Clear());
        Bind(ButtonClearDataNewUserGuide, player => player.PlayerSettingDataDict.Clear());
        ButtonClearDataAll.Clicked.Add(ClearAll);
    }

    static void Bind(Button button, Action<PlayersBean> change) => button.Clicked.Add(() => MockDb.ChangePlayer(change));

    static void ClearTraining(PlayersBean player)
    {
        player.TrainBattleAttrsLevelDict.Clear();
        player.TrainBattleAttrGroupUnlockLevelDict.Clear();
    }

    static void ClearHandbook(PlayersBean player)
    {
        player.GuideItemStateDict.Clear();
        player.UnlockBackpackItems.Clear();
        player.NextSupplyBackpackItems.Clear();
    }

    static void ClearAll()
    {
        MockDb.EraseAndStopSaving();
        PlayerClientSetting.ForgetFunctionHints();
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_gm_restart);
    }
}
