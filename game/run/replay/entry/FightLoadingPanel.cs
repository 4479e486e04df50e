namespace Zolm.Logic.Ui;

/// <summary>Covers the screen while the versus intro and the replay load behind it, then starts the intro and closes.</summary>
public abstract class FightLoadingPanel : UIPanelLogic
{
    const float BarSeconds = .2f;

    public Slider slider = null!;

    UIBattleEnterInfo? intro;
    float progress;

    protected bool IsLoading { get; private set; }

    public override void OnUIAwake()
    {
        Listen(ZolmEvent.UIFightSceneLoadProgress, report => UpdateProgress((float)report.Param1!));
        Listen(ZolmEvent.UIBattleEnterEffectReady, _ =>
        {
            intro = UIBattleEnterInfo.Instance;
            Transform.SetAsLastSibling();
            CheckReadyToShowBattle();
        });
    }

    /// <summary>The bar never goes back.</summary>
    public void UpdateProgress(float p)
    {
        // The panels that are loading were opened later, and so would lie on top.
        Transform.SetAsLastSibling();
        if (p <= progress) return;
        slider.StopTweens();
        slider.TweenSlider(progress = p, BarSeconds).Then(CheckReadyToShowBattle);
    }

    public void CheckReadyToShowBattle()
    {
        if (slider.Value < 1 || intro == null) return;
        intro.ShowBattleEnterEffect();
        intro = null;
        UIManager.CloseUI(GetType().Name);
    }

    /// <summary>Leaves the round home for the fight; once only.</summary>
    protected void LoadFight()
    {
        if (IsLoading) return;
        IsLoading = true;
        if (BWar.Instance.BattleRoundHome != null) BWarSceneCtrl.Instance?.OnExitBattle();
        UIManager.CloseUI<UIBackPackBattleRoundHome>();
        UIManager.OpenUIAsync<UIBattleEnterInfo>();
        UIManager.OpenUIAsync<UIBackPackFightScene>();
    }
}
