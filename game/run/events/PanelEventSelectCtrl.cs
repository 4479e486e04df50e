namespace Zolm.Logic.Ui.Battle;

/// <summary>Keeps the level of a run, draws its skills and events, and sends the vanguard that opens it.</summary>
public sealed partial class PanelEventSelectCtrl : Component
{
    const float ThirdRowOdds = .7f;

    static readonly WaitForSeconds RowPause = new(.5f);
    static readonly PerWorld<PanelEventSelectCtrl?> instance = new();

    public PlayerLevelExpAnimationCtrl LevelExpAnimationCtrl = null!;
    public BUpgradeMaxLevelHint UpgradeExpLevelHintCtrl = null!;

    readonly BattleLevel level = new();

    /// <summary>There is one for as long as a run's screen is open, also while it is hidden.</summary>
    public static PanelEventSelectCtrl? Instance
    {
        get => instance.Value.OrNull();
        private set => instance.Value = value;
    }

    static WarMonsterManagersCtrl Monsters => BWarSceneCtrl.Instance.MonsterManagersCtrl;

    /// <summary>Ends after a frame, when all of the run's screen has started.</summary>
    public IEnumerator Init()
    {
        yield return null;
    }

    /// <summary>Two or three rows of the stage's monsters march in between two banners.</summary>
    public IEnumerator ShowBattleBeginSendArmyEnemy(BackpackStageConf stageConf)
    {
        ShowBanner(LanguageKeysConst.ui_text_run_vanguard_arrives, DangerHintCtrl.Red);
        var sizes = stageConf.WaveBatchDefaultRandomMonsterCount;
        for (var row = 1; row < 3 || (row == 3 && GameUtil.odds(ThirdRowOdds)); row++)
        {
            Monsters.DoSendOneRowArmyForEnemy(stageConf.MainMonsterId, row, Chance.OneOf(sizes));
            yield return RowPause;
        }
        yield return new WaitForSeconds(1);
        ShowBanner(LanguageKeysConst.ui_text_run_get_ready, DangerHintCtrl.White);
        yield return new WaitForSeconds(1.5f);
    }

    public void OnBattleRoundEnd() => SceneObject.SetActive(true);

    /// <summary>Adds experience. Each level gained brings a choice of skills, once the event that is showing is over.</summary>
    public void OnExpRewardGot(int exp)
    {
        if (exp <= 0) return;
        var gained = AddExp(exp);
        LevelExpAnimationCtrl.RefreshPlayerLevel();
        if (BWar.Instance.BattleRoundHome is not { } home) return;
        for (var reached = level.Level - gained + 1; reached <= level.Level; reached++) OfferReward(home, reached);
    }

    /// <inheritdoc cref="BattleLevel.Add"/>
    public int AddExp(long exp)
    {
        LogUtil.Info("AddExp: {0}", exp);
        return level.Add(exp);
    }

    public int GetBattleExp() => (int)level.Exp;

    public int GetBattleExpLevel() => level.Level;

    /// <summary>Experience brings nothing any more.</summary>
    public bool IsOnLastLevel => level.IsLast;

    public List<int> GetRandomExpSelectSkills() => SkillDraw.Of(3);

    protected override void OnWake() => Instance = this;

    void OfferReward(UIBackPackBattleRoundHome home, int reached) => home.Course.ShowBetweenEvents(() =>
    {
        var purpose = LanguageTextManager.GetText(LanguageKeysConst.ui_text_run_level_reached, reached);
        home.Events.OfferChoices(GetRandomExpSelectSkills(), 1, purpose);
        UpgradeExpLevelHintCtrl.ShowHintMaxLevel(LevelExpAnimationCtrl.SliderExp.Transform.Position);
    });

    static void ShowBanner(string key, int colour) =>
        BWar.Instance.DangerHintCtrl.ShowHintAnimation(LanguageTextManager.GetText(key), colour);
}
