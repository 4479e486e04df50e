namespace Zolm.Logic.Ui;

/// <summary>Waits for a server's fight, and loads it. While the server looks for an opponent, the player may call it off.</summary>
public sealed class UIBattleMatching : FightLoadingPanel
{
    /// <summary>Without a search there is no cancel button, so a fight that never comes must not keep the player here.</summary>
    const float PatienceSeconds = 30;

    /// <summary>A fight that the link dropped looks like a search that never ends, and its server has nothing left to cancel.</summary>
    const float SearchPatienceSeconds = 60;

    static readonly PerWorld<bool> isMatching = new();

    public Button ButtonCancel = null!;
    public SceneObject SearchingGo = null!;
    public SceneObject LoadingGo = null!;

    float startTime;

    /// <summary>A search for an opponent is on. Set it before opening the panel.</summary>
    public static ref bool Matching => ref isMatching.Value;

    /// <summary>Opens the panel for a search, or for a fight that is on its way without one.</summary>
    public static void ShowSearchingPanel(bool matching)
    {
        // A fight that is held as a search begins came too late for an earlier one, and would be shown in place of the new fight.
        if (matching) BackpackDataService.ClearCachedBattleResultNotifyData();
        Matching = matching;
        UIManager.OpenUIAsync<UIBattleMatching>();
    }

    public override void OnUIAwake()
    {
        base.OnUIAwake();
        ButtonCancel.OnTap(DoCancelMatching);
        Listen(ZolmEvent.UIFightDataReady, _ => DoStartToLoadBattle());
        Listen<ProtoBackpackCancelMatchingBattleRes>(_ =>
        {
            // The fight may have overtaken the reply, and its intro waits for this panel.
            if (!IsLoading) UIManager.CloseUI<UIBattleMatching>();
        });
    }

    public override void OnUIStart()
    {
        startTime = Time.RealTime;
        ShowSearch(Matching);
        if (BackpackDataService.BattleResultNotifyRes != null) DoStartToLoadBattle();
    }

    public override void OnUIUpdate()
    {
        if (IsLoading || Time.RealTime - startTime < (Matching ? SearchPatienceSeconds : PatienceSeconds)) return;
        if (Matching) DoCancelMatching();
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_fight_did_not_come);
        UIManager.CloseUI<UIBattleMatching>();
    }

    public override void OnUIDestroy() => Matching = false;

    public static void DoCancelMatching() => SocketManager.SendReq(new ProtoBackpackCancelMatchingBattleReq());

    public void DoStartToLoadBattle()
    {
        ShowSearch(false);
        LoadFight();
    }

    void ShowSearch(bool isSearching)
    {
        SearchingGo.SetActive(isSearching);
        LoadingGo.SetActive(!isSearching);
    }
}
