namespace Zolm.Logic.Ui;

/// <summary>For developers: a remote server lets two lineups fight, and the fight is replayed.</summary>
public sealed class UITestFightStageZhenRong : UIPanelLogic
{
    public Button ButtonBattle = null!;
    public Button ButtonClose = null!;
    public InputField zhengRongA = null!;
    public InputField zhengRongB = null!;

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        ButtonBattle.OnTap(AskForFight);
        Listen<ProtoTestBackpackFightCaseRes>(ProtoTestBackpackFightCaseRes);
    }

    public void ProtoTestBackpackFightCaseRes(ProtoTestBackpackFightCaseRes res)
    {
        BackpackDataService.BattleResultNotifyRes = new() { Result = res.Result };
        UIManager.CloseUI<UITestFightStageZhenRong>();
        UIBattleMatching.ShowSearchingPanel(matching: false);
        Timer.Instance.AddTimerTask(1, UiUtil.ShowBattleSceneResult);
    }

    // The server makes file names of the ids. An empty one names no other folder, and is the server's to refuse.
    void AskForFight()
    {
        var (first, second) = (zhengRongA.Text, zhengRongB.Text);
        if ((first == "" || LineupFiles.IsId(first)) && (second == "" || LineupFiles.IsId(second)))
            SocketManager.SendReq(new ProtoTestBackpackFightCaseReq { ZhenRongStageIdA = first, ZhenRongStageIdB = second });
        else
            UiUtil.ShowRefusalOfKey(LanguageKeysConst.ui_text_lineup_bad_id);
    }
}
