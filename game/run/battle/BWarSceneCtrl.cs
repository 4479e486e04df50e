using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Leads a run's battles from their start to their end, and knows who is on the field.</summary>
public sealed partial class BWarSceneCtrl : Component
{
    const float DuskSeconds = .5f;
    const float BossFallSeconds = 1.1f;

    static readonly PerWorld<BWarSceneCtrl> instance = new();

    public AnimationFoodSellerCtrl animationFoodSellerCtrl = null!;
    public Transform CasernTransform = null!;
    public BBattlePlayerCtrl BattlePlayerCtrl = null!;
    public WarMonsterManagersCtrl MonsterManagersCtrl = null!;
    public BOnHitEffectCtrl OnHitEffectCtrl = null!;
    public Transform monsterHoleTransform = null!;
    public SceneObject myWallGo = null!;

    /// <summary>Where pooled effects are put, so that the battle camera draws them above the units.</summary>
    public Transform EffectsTransform = null!;

    /// <summary>How far the field lies below its place of the night while a battle is fought.</summary>
    public Vector3 battleOffsetPos;

    public Vector3 battleOffsetPosForHideUI;

    readonly List<BUnitCtrl> units = [];
    readonly List<BUnitCtrl> succumbed = [];
    MonsterGenContext? context;
    Phase phase;
    Vector3 originalPos;
    TaskHandle? damageOverTime;
    int capsReward;

    enum Phase { BetweenBattles, Starting, Fighting, Fallen, Over }

    /// <summary>There from the first run on; see <see cref="BattleScene"/>.</summary>
    public static BWarSceneCtrl Instance { get => instance.Value; private set => instance.Value = value; }

    /// <summary>The hero and all that the generator has sent, in the order of their coming. Towers and pets aren't among them.</summary>
    public IReadOnlyList<BUnitCtrl> Units => units;

    public bool BossDead { get; set; }

    /// <summary>The last boss has fallen: nothing can take the victory away any more, not even the end of the program.</summary>
    public bool HasWon { get; private set; }

    /// <summary>The last battle has been won, lost or given up: none follows before the field is entered anew.</summary>
    public bool IsOver => phase == Phase.Over;

    static UIBackPackBattleRoundHome? RoundHome => BWar.Instance.BattleRoundHome;

    static BMonsterDropItemManageCtrl Drops => BWar.Instance.MonsterDropItemManageCtrl;

    BUnitCtrl Hero => BattlePlayerCtrl.UnitCtrl;

    public bool IsWorking() => phase == Phase.Fighting;

    public MonsterGenContext? GetMonsterGenContext() => context;

    /// <summary>Clears the field for a new run and shows it, by night.</summary>
    public void OnEnterBattle()
    {
        ClearField();
        BattleScene.Show(true);
        ShowCamp(true);
        BattleMapCtrl.Instance.ShowMapBattling();
        BWar.Instance.BattleDayNightCtrl.ShowEnterDayNightEffectByFullyDark();
    }

    public void OnExitBattle()
    {
        ClearField();
        ShowCamp(false);
        BattleMapCtrl.Instance.ShowMapNotBattling();
        BattleScene.Show(false);
        Time.Scale = 1;
    }

    public void OnWarStart(MonsterGenContext genContext, UnitData playerUnitData)
    {
        context = genContext;
        StopAllTasks();
        StartTask(IEOnWarStart(genContext, playerUnitData));
    }

    public void InstallUnit(BUnitCtrl unitCtrl)
    {
        if (!units.Contains(unitCtrl)) units.Add(unitCtrl);
    }

    public void UnInstallUnit(BUnitCtrl unitCtrl) => units.Remove(unitCtrl);

    public void OnBattleWin()
    {
        if (IsOver) return;
        if (RoundHome?.Course.IsLastDay == true) OnBattleEnd(win: true);
        else StartTask(IEEnterNextRound());
    }

    public void OnBattleFail() => OnBattleEnd(win: false);

    /// <summary>Ends the run and shows what it has earned; a run ends only once.</summary>
    public void OnBattleEnd(bool win)
    {
        if (IsOver) return;
        if (win) TakeVictory();
        var (caps, diamonds, soulStones) = NoteEarnings();
        EndRun(win);
        capsReward = 0;
        RoundHome?.ShowBattleEndUI(win, caps, diamonds, soulStones, context!, diamonds > 0, soulStones > 0);
    }

    /// <summary>Stops the run. Its coins can be asked for until the field is left.</summary>
    public void OnGiveUp()
    {
        if (!IsOver) EndRun(win: false);
    }

    /// <param name="manuallyRevived">By the offer, of which a run has one; not by an attribute.</param>
    public void OnPlayerRevivedSuccess(bool manuallyRevived)
    {
        if (IsOver) return;
        BattlePlayerCtrl.UsedRevival |= manuallyRevived;
        foreach (var unit in units)
            if (IsEnemy(unit)) unit.OnPlayerReviveToMoveBack();
        Hero.OnRevive();
        OnHitEffectCtrl.ShowReviveEffect(Hero.FeetPosition);
        if (phase is Phase.Fighting or Phase.Fallen) Enter(Phase.Fighting);
    }

    public void OnPlayerRevivedFail() => OnBattleEnd(win: false);

    public int GetCurrentCapsRewardTempVal() => capsReward;

    public void AddCapsRewardTempVal(int num)
    {
        capsReward += num;
        if (!IsOver) NoteEarnings();
        RoundHome?.resCtrl.UpdateTempRewardCaps(capsReward, showAnimation: true);
    }

    /// <summary>Notes what the run pays if it ends now, however it ends, and answers that.</summary>
    internal (int Caps, int Diamonds, int SoulStones) NoteEarnings()
    {
        var caps = CalculateCapsRewardNum(HasWon);
        var (diamonds, soulStones) = HasWon && !context!.StagePassedBefore ? (context.RewardDiamond, context.RewardBangBangTang) : (0, 0);
        UnclaimedResult.Keep(
            HasWon, new() { [ItemConf.Coin] = caps, [ItemConf.Money] = diamonds, [ItemConf.SoulStone] = soulStones });
        return (caps, diamonds, soulStones);
    }

    /// <summary>The coins gathered in this run with all their bonuses.</summary>
    public int CalculateCapsRewardNum(bool win)
    {
        var forWinning = win ? context?.capsRewardExtraRate ?? 0 : 0;
        var rate = ItemDataService.Instance.GetCoinRewardMultipleRate() + forWinning + Hero.GetUnitData().GetCapsRate();
        return GameUtil.Whole(capsReward * rate);
    }

    public void StopTimerAutoDamage() => damageOverTime?.Stop();

    public void MoveWarSceneObjectRootPosALittleDown(float animationTime) => MoveTo(originalPos - battleOffsetPos, animationTime);

    public void BackWarSceneObjectRootPosToOriginalPos(float animationTime) => MoveTo(originalPos, animationTime);

    public void DoFoodSellerAnimationShowUp(float time) => animationFoodSellerCtrl.DoAnimationShowUp(time);

    /// <summary>The height of the ground.</summary>
    public float GetMapGroundParabolicBaseY() => Transform.Position.Y;

    protected override void OnWake()
    {
        Instance = this;
        originalPos = Transform.Position;
        ShowCamp(false);
    }

    protected override void OnUpdate()
    {
        BattleClock.Tick();
        if (!IsWorking()) return;
        ClearDeadUnits();
        CheckBattleEnd();
    }

    void Enter(Phase next)
    {
        phase = next;
        BWar.Instance.battling = next is Phase.Starting or Phase.Fighting or Phase.Fallen;
        StopTimerAutoDamage();
        if (next == Phase.Fighting) damageOverTime = StartTask(IEPerTimerAutoDamage());
    }

    IEnumerator IEOnWarStart(MonsterGenContext genContext, UnitData playerUnitData)
    {
        BWar.Instance.BattleDayNightCtrl.ShowEnterDayEffect();
        BossDead = false;
        BWar.Instance.HpBarManagerCtrl.HideBossBar();
        Enter(Phase.Starting);
        var (vanguard, boss) = (units.Count(IsEnemy), genContext.HasBoss ? 1 : 0);
        BWar.Instance.TaskMissionCtrl.AddExtraMonsters(vanguard + genContext.GetTotalWaveMonsters() + boss);
        Drops.SetMonsterDropItems(genContext.monsterDropItems);
        yield return BattlePlayerCtrl.OnWarStart(playerUnitData, genContext.playerHeroConf);
        MonsterManagersCtrl.StartToGenMonsters(genContext);
        Enter(Phase.Fighting);
    }

    // The day is decided, and nothing can hurt the hero any more; but the result would cover the best moment of the run.
    IEnumerator IEWatchBossFall()
    {
        Enter(Phase.BetweenBattles);
        if (RoundHome?.Course.IsLastDay == true) TakeVictory();
        Hero.Avatar.TurnAway(false);
        yield return PerformanceUtil.NewWaitForSeconds(BossFallSeconds);
        OnBattleWin();
    }

    IEnumerator IEEnterNextRound()
    {
        Enter(Phase.BetweenBattles);
        PutSkillsAway();
        BattlePlayerCtrl.OnEnterNextRound();
        GameSoundManager.Instance?.PauseMusic();
        GameSoundManager.Instance?.PlaySfxEnterNextRound();
        yield return Drops.IEShowItemsCollectedAnimation();

        RoundHome?.Money.EarnNightly();
        BWar.Instance.BattleDayNightCtrl.ShowEnterDayNightEffect();
        yield return PerformanceUtil.NewWaitForSeconds(DuskSeconds);
        RoundHome?.Course.BeginNight(context!.monsterDropItems);
    }

    IEnumerator IEPerTimerAutoDamage()
    {
        while (true)
        {
            yield return PerformanceUtil.NewWaitForSeconds(1);

            // A revival sets skills off, which must not happen in the middle of the walk.
            succumbed.Clear();
            foreach (var unit in units)
                if (!unit.IsDeath() && !unit.ApplyOnTimerAutoDamage()) succumbed.Add(unit);
            foreach (var unit in succumbed) unit.CheckDeathOrNot();
        }
    }

    void ClearDeadUnits()
    {
        for (var i = units.Count - 1; i >= 0; i--)
        {
            var unit = units[i];
            if (unit.IsPlayerRole() || !unit.IsDeath()) continue;
            UnInstallUnit(unit);
            unit.LeaveField();
        }
    }

    // The hero is looked at first: to fall in the frame of the last kill is to fall.
    void CheckBattleEnd()
    {
        if (Hero.GetUnitData().GetHp() <= 0)
        {
            if (Time.WaitsForPlayer()) return;
            if (BattlePlayerCtrl.UsedRevival) OnBattleFail();
            else OfferRevival();
        }
        else if (MonsterManagersCtrl.IsSendEnemyTaskDone() && !units.Exists(IsEnemy))
        {
            if (!context!.HasBoss) OnBattleWin();
            else if (BossDead) StartTask(IEWatchBossFall());
        }
    }

    void OfferRevival()
    {
        Enter(Phase.Fallen);
        RoundHome?.BattleReviveCtrl.ShowRevive();
    }

    void TakeVictory()
    {
        if (HasWon) return;
        HasWon = true;
        AddCapsRewardTempVal(ConstConfTable.GetInt(ConstConf.BattlePassRewardCoinNum));
    }

    void EndRun(bool win)
    {
        StopAllTasks();
        Enter(Phase.Over);
        MonsterManagersCtrl.StopSending();
        PutSkillsAway();
        BWar.LastBattleResultTypeForFunctionOpenCheck = win ? BWar.BattleWon : BWar.BattleLost;
    }

    // The scene outlives its runs, so nothing of one may be left for the next.
    void ClearField()
    {
        StopAllTasks();
        Enter(Phase.BetweenBattles);
        (context, capsReward, BossDead, HasWon) = (null, 0, false, false);
        units.Clear();
        BWar.Instance.EnemyInitUnitData.Clear();
        MonsterManagersCtrl.OnExitBattle();
        BattlePlayerCtrl.OnWarEndExit();
        BWarBattleUnitPosManager.Instance.OnExitBattle();
        PutSkillsAway();
        Drops.ClearAllDroppedItems();
        BWar.Instance.HpBarManagerCtrl.Clear();
        BWar.Instance.BattleSceneEnvEffectCtrl.SetNoEnvEffect();
        BWar.Instance.TaskMissionCtrl.SetTaskMissionState(false);
        WarPool.Instance.BackChildObjectsToPool(EffectsTransform);
    }

    static bool IsEnemy(BUnitCtrl unit) => unit.Legion == UnitLegion.Enemy;

    static void PutSkillsAway()
    {
        SkillOperHintDragFromToCtrl.Instance.HideHint();
        PanelOperSkillCtrl.Instance.OnBattleRoundEnd();
    }

    void ShowCamp(bool show)
    {
        myWallGo.SetActive(show);
        CasernTransform.SceneObject.SetActive(show);
    }

    void MoveTo(Vector3 position, float seconds)
    {
        Transform.StopTweens();
        if (seconds > 0) Transform.TweenPosition(position, seconds);
        else Transform.Position = position;
    }
}
