/*
 * Runs the result screen after a replayed fight. ShowBattleResultUI starts ShowAnimation, which
 * raises the banner, then brings in cups, hearts, points and rewards with waits between, and sets
 * the buttons last. The ways out meet in Leave: the continue buttons directly, the advert claim
 * after its request, and the end button by way of the server's answer, which OnWake listens for.
 * hasLeft is shared by these paths and lets one of them through. Whether the run has ended decides
 * the banner, the buttons and the next screen.
 */
using static zolm.confapi.LanguageKeysConst;

namespace Zolm.Logic.Ui;

/// <summary>What a replayed fight has brought, and the way on: to the next round, or home when the run has ended.</summary>
public sealed class BackPackRoundBattleResultCtrl : ComponentBase
{
    const int WinsForSurvival = 10;
    const int WinsForEndless = 18;
    const int LastSurvivalRound = 28;
    const int RewardScatter = 200;
    const float RiseSeconds = .5f;

    /// <summary>Coins, diamonds, experience and stamina.</summary>
    static readonly IReadOnlyList<int> FlyingRewards = [1, 2, 3, 5];

    public UIBackPackFightScene FightScene = null!;
    public Transform battleResultParentGo = null!;
    public SceneObject roundWinGo = null!;
    public SceneObject roundFailureGo = null!;
    public SceneObject finalResultWinGo = null!;
    public SceneObject finalResultFailureGo = null!;
    public BattleRoleClassAnimationCtrl Hero = null!;
    public CupShelf cupsRootGo = null!;
    public TryHearts retryRootGo = null!;
    public SceneObject pointsGo = null!;
    public Label TextPoints = null!;
    public RewardItemsCtrl FinalRewardsGo = null!;
    public Button ButtonHideBattleResult = null!;
    public Button ButtonEndNow = null!;
    public Button ButtonContinue = null!;
    public Label ButtonContinueText = null!;
    public Button ButtonClickThenContinue = null!;
    public Button ButtonClaimRewardDouble = null!;
    public Button ButtonReturnBack = null!;

    /// <summary>
    /// Set in Leave and not cleared again, so a second tap or a late answer finds the way closed.
    /// </summary>
    bool hasLeft;

    /// <summary>
    /// No data, or data with an empty BattleMode, means that the run is over.
    /// </summary>
    static bool HasRunEnded => BackpackDataService.LatestBackpackData is not { BattleMode: not "" };

    FightRecord? Fight => FightScene.Fight;

    /// <summary>
    /// Needs a loaded fight. The run's state is read once here, so it cannot change between the
    /// banner and the buttons.
    /// </summary>
    public void ShowBattleResultUI() => StartTask(ShowAnimation(Fight!, HasRunEnded));

    /// <summary>The screen stays until the server has answered.</summary>
    public void DoEndGame()
    {
        if (Fight is not { IsWon: var isWon }) return;
        SocketManager.SendReq(new ProtoBackpackGiveUpOngoingBattleReq { ManuallyEndInBattleResultUI = true, LastBattleWin = isWon });
    }

    public void DoContinueBattling() => Leave(toHome: HasRunEnded, Fight?.Push.FinalReward ?? []);

    /// <summary>The claim says that an advert was watched, so one is shown first.</summary>
    public void DoClaimRewardDouble()
    {
        if (hasLeft) return;
        if (Fight is not { Push.FinalReward.Count: > 0 }) DoContinueBattling();
        else AdvManager.Instance.Earn(ConstConfTable.GetString(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_END_WIN_REWARD), Claim);

        void Claim()
        {
            // The advert may call back after the screen has been destroyed or left, so both are
            // checked again. Leaving straight after the request also keeps a second call from
            // claiming twice.
            if (this == null || hasLeft) return;
            SocketManager.SendReq(new ProtoBackpackClaimFinalBattleRewardReq { Adv = true });
            DoContinueBattling();
        }
    }

    protected override void OnWake()
    {
        ButtonHideBattleResult.OnTap(() => SceneObject.SetActive(false));
        ButtonEndNow.OnTap(DoEndGame);
        ButtonClaimRewardDouble.OnTap(DoClaimRewardDouble);
        foreach (var button in new[] { ButtonContinue, ButtonClickThenContinue, ButtonReturnBack }) button.OnTap(DoContinueBattling);
        // No rewards fly when the run was given up, so an empty list is passed.
        Listen<ProtoBackpackGiveUpOngoingBattleRes>(_ => Leave(toHome: true, rewards: []));
    }

    static void Pop(Transform part, float from, float over)
    {
        part.SceneObject.SetActive(true);
        part.LocalScale = new Vector3(from);
        // Overshoots and settles: the cups start at 0.7, swell to 1.1 in a quarter of a second and
        // shrink to 1 in a tenth.
        part.TweenScale(over, .25f).Then(() => part.TweenScale(1, .1f));
    }

    IEnumerator ShowAnimation(FightRecord fight, bool isEnd)
    {
        const int MostRewards = 30;
        var push = fight.Push;
        // Loaded before the waits, as the count read after them decides which buttons appear.
        // Rewards past the thirtieth are not shown.
        FinalRewardsGo.LoadRewards(push.FinalReward.Take(MostRewards));
        ShowBattleWinOrFailure(isEnd, push.Win);
        yield return new WaitForSeconds(RiseSeconds);

        Pop(cupsRootGo.Transform, from: .7f, over: 1.1f);
        cupsRootGo.ShowWinsOfCups(push.Win, push.WinsOfBattle);
        yield return new WaitForSeconds(.5f);

        Pop(retryRootGo.Transform, from: .7f, over: 1.1f);
        retryRootGo.ShowRetryData(push.Win, push.TriesOfBattle);
        pointsGo.SetActive(true);
        TextPoints.Text = $"+{push.WinsOfBattle}";
        yield return new WaitForSeconds(.4f);

        var hasRewards = FinalRewardsGo.GetLoadedCount() > 0;
        if (hasRewards) Pop(FinalRewardsGo.Transform, from: .5f, over: 1.3f);
        ShowBattleModeRoundHint((BackpackBattleMode)fight.Result.BattleMode, push.WinsOfBattle, fight.A.Round, isEnd);
        // An ended run offers either the double claim and the return, when rewards were loaded, or
        // a single tap to go on. A run that continues shows none of the three.
        ButtonClaimRewardDouble.SceneObject.SetActive(isEnd && hasRewards);
        ButtonReturnBack.SceneObject.SetActive(isEnd && hasRewards);
        ButtonClickThenContinue.SceneObject.SetActive(isEnd && !hasRewards);
        ButtonHideBattleResult.SceneObject.SetActive(true);
    }

    // A banner's first child is its effect.
    void ShowBattleWinOrFailure(bool isEnd, bool isWon)
    {
        var banner = isEnd ? (isWon ? finalResultWinGo : finalResultFailureGo) : isWon ? roundWinGo : roundFailureGo;
        banner.SetActive(true);
        Hero.LoadHeroAvatar(FightScene.PlayerCtrlDown.FightPlayerInfo?.HeroConfId ?? 0);
        // Taken before the shift, as it is where the panel must end: from a rest of 40 it starts
        // at -460, rises to 40, then sways between 40 and 60.
        var rest = battleResultParentGo.AnchoredPosition.Y;
        battleResultParentGo.AnchoredPosition -= new Vector2(0, 500);
        battleResultParentGo.TweenAnchoredY(rest, RiseSeconds).Then(() =>
        {
            banner.Transform.GetChild(0).SceneObject.SetActive(true);
            Hero.Skeleton.Play(isWon ? "cheer" : "dazed", loop: true);
            battleResultParentGo.TweenAnchoredY(rest + 20, 1).Looped(Tween.Endless, backAndForth: true);
        });
    }

    void ShowBattleModeRoundHint(BackpackBattleMode mode, int wins, int round, bool isEnd)
    {
        if (mode == BackpackBattleMode.NewUserGuide && isEnd)
        {
            LogUtil.Info("New user guide battle end force end guiding");
            GuideManager.Instance.ForceEndGuiding();
        }
        // Wins must match exactly: in Expedition 10 offers survival and 18 endless, while 11 gives
        // null, so the plain next-round text and no end button. Ranked and UnRanked have just the
        // offer at 10.
        var furtherMode = (mode, wins) switch
        {
            (BackpackBattleMode.Expedition, WinsForEndless) => LanguageTextManager.GetText(ui_text_fight_endless),
            (BackpackBattleMode.Ranked or BackpackBattleMode.UnRanked or BackpackBattleMode.Expedition, WinsForSurvival) =>
                LanguageTextManager.GetText(ui_text_fight_survival, LastSurvivalRound - round, WinsForEndless - round),
            _ => null,
        };
        ButtonContinue.SceneObject.SetActive(!isEnd);
        ButtonContinueText.Text = furtherMode ?? LanguageTextManager.GetText(ui_text_fight_next_round)!;
        ButtonEndNow.SceneObject.SetActive(furtherMode != null && !isEnd);
    }

    // The fight stays on the screen until what follows has loaded. Only then is there a bar for the rewards to fly to.
    void Leave(bool toHome, IEnumerable<ProtoRewardItemData> rewards)
    {
        if (hasLeft) return;
        hasLeft = true;
        Time.Scale = 1;
        BackpackDataService.ClearCachedBattleResultNotifyData();
        // The task runs on the fight scene, since this panel can be switched off by its own hide
        // button. Closing that scene is its last step.
        FightScene.StartTask(CloseAfter(toHome ? UIManager.OpenUIAsync<UIGameHome>() : UIManager.OpenUIAsync<UIBackPackBattleRoundHome>()));

        IEnumerator CloseAfter(TaskHandle opening)
        {
            yield return opening;
            foreach (var reward in rewards)
            {
                // Other rewards, such as an item with id 4, are passed over here and get no
                // flight.
                if (reward.RewardItemCategory == ItemCategoryConf.Item && FlyingRewards.Contains(reward.RewardItemId))
                    UISystemNotify.ShowItemGotFlyEffect(null, reward.RewardItemId, reward.RewardItemCount, RewardScatter);
            }
            UIManager.CloseUI<UIBackPackFightScene>();
        }
    }
}
