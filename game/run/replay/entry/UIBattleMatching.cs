namespace Zolm.Logic.Ui;

/// <summary>Waits for a server's fight, and loads it. While the server looks for an opponent, the player may call it off.</summary>
public sealed class UIBattleMatching : FightLoadingPanel
{
    /// <summary>Without a search there is no cancel button, so a fight that never comes must not keep the player here.</summary>
    const float PatienceSeconds = 30;

    /// <summary>A server that has no search to cancel may not answer.</summary>
    const float CancelPatienceSeconds = 5;

    static readonly PerWorld<bool> isMatching = new();

    public Button ButtonCancel = null!;
    public SceneObject SearchingGo = null!;
    public SceneObject LoadingGo = null!;

    float? endsAt;

    /// <summary>A search for an opponent is on. Set it before opening the panel.</summary>
    public static ref bool Matching => ref isMatching.Value;

    /// <summary>Opens the panel for a search, or for a fight that is on its way without one.</summary>
    public static void ShowSearchingPanel(bool matching)
    {
        Matching = matching;
        UIManager.OpenUIAsync<UIBattleMatching>();
    }

    public override void OnUIAwake()
    {
        base.OnUIAwake();
        ButtonCancel.OnTap(() =>
        {
            DoCancelMatching();
            endsAt ??= Time.RealTime + CancelPatienceSeconds;
        });
        Listen(ZolmEvent.UIFightDataReady, _ => DoStartToLoadBattle());
        // Not at once: the fight may have crossed the reply.
        Listen<ProtoBackpackCancelMatchingBattleRes>(_ => endsAt = Time.RealTime);
    }

    public override void OnUIStart()
    {
        if (!Matching) endsAt = Time.RealTime + PatienceSeconds;
        ShowSearch(Matching);
        if (BackpackDataService.BattleResultNotifyRes != null) DoStartToLoadBattle();
    }

    public override void OnUIUpdate()
    {
        if (IsLoading || !(Time.RealTime >= endsAt)) return;
        if (!Matching) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_fight_did_not_come);
        UIManager.CloseUI<UIBattleMatching>();
    }

    // A search that begins anew opens its own panel in the place of this one.
    public override void OnUIDestroy() => Matching &= UIManager.IsUIOpenOrLoading<UIBattleMatching>();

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
