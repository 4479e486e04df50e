using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The three chests of a stage. A tap claims one that is earned, and shows what is in any other.</summary>
public sealed partial class PVEStageRewardCtrl : ComponentBase
{
    public Button ButtonClaimRewardPass = null!;
    public SceneObject rewardPassClaimedHintGo = null!;
    public SceneObject rewardPassNotClaimedHintGo = null!;
    public Button ButtonClaimRewardPassBigWin = null!;
    public SceneObject rewardPassBigWinClaimedHintGo = null!;
    public SceneObject rewardPassBigWinNotClaimedHintGo = null!;
    public Button ButtonClaimRewardPassPerfect = null!;
    public SceneObject rewardPassPerfectClaimedHintGo = null!;
    public SceneObject rewardPassPerfectNotClaimedHintGo = null!;
    public SceneObject Flash = null!;

    /// <summary>A win moves the home page on to the next stage, and would leave its chests behind unseen.</summary>
    public SceneObject EarlierChestsGo = null!;

    readonly Dictionary<(int Stage, int RewardType), TapPause> pauses = [];
    BackpackStageConf? stage;

    Chest[] Chests => field ??=
    [
        new(ButtonClaimRewardPass, rewardPassClaimedHintGo, rewardPassNotClaimedHintGo),
        new(ButtonClaimRewardPassBigWin, rewardPassBigWinClaimedHintGo, rewardPassBigWinNotClaimedHintGo),
        new(ButtonClaimRewardPassPerfect, rewardPassPerfectClaimedHintGo, rewardPassPerfectNotClaimedHintGo),
    ];

    /// <summary>Whether any chest of that stage is earned and still shut.</summary>
    public static bool HasWaitingReward(int stageCode) =>
        StateOf(stageCode, StageChests.Pass) == State.Waiting || StateOf(stageCode, StageChests.BigWin) == State.Waiting
        || StateOf(stageCode, StageChests.Perfect) == State.Waiting;

    public static bool HasWaitingRewardBefore(int stageCode) =>
        BackpackStageConfTable.Instance.Dict.Keys.Any(code => code < stageCode && HasWaitingReward(code));

    /// <summary>Shows the chests of a stage.</summary>
    public void RefreshUI(int stageCode)
    {
        stage = BackpackStageConfTable.Instance.GetRecord(stageCode);
        Refresh();
    }

    public void ShowOrClaimReward(int rewardType)
    {
        if (stage == null) return;
        if (StageChests.RewardsOf(stage, rewardType) is not { } rewards)
        {
            LogUtil.Error("Bug: internal bug should not happen");
            return;
        }

        // The second tap of a double tap would be refused or, after the reply, open the preview.
        if (!pauses.TryGetValue((stage.StageCode, rewardType), out var pause))
            pause = pauses[(stage.StageCode, rewardType)] = new TapPause(seconds: 1, typeof(ProtoClaimPVEStageRewardRes));
        if (pause.IsRunning) return;
        var state = StateOf(stage.StageCode, rewardType);
        if (state != State.Waiting)
        {
            var condition = state == State.NotEarned
                ? LanguageKeysConst.ui_text_reward_preview_condition
                : LanguageKeysConst.ui_text_reward_preview_claimed;
            UIRewardPreview.OpenUIForRewards(rewards, condition, rewardType);
            return;
        }
        pause.TryBegin();
        Gains.FlyFrom(Chests[rewardType].Button.Transform);
        UiUtil.AskServer(new ProtoClaimPVEStageRewardReq { StageCode = stage.StageCode, RewardType = rewardType });
    }

    protected override void OnWake()
    {
        foreach (var (type, chest) in Chests.Index()) chest.Button.OnTap(() => ShowOrClaimReward(type));
        Listen<ProtoClaimPVEStageRewardRes>(Open);
        Listen<ProtoNotifyPVEStageRewardInfoUpdatedReq>(_ => Refresh());
        Listen<ProtoGetAllPVEStageRewardInfoRes>(_ => Refresh());
    }

    static State StateOf(int stageCode, int rewardType)
    {
        if (BackpackDataService.GetProtoPVEStageRewardInfo(stageCode) is not { Passed: true } info) return State.NotEarned;
        var isClaimed = rewardType switch
        {
            StageChests.Pass => info.ClaimedRewardPass,
            StageChests.BigWin => info.ClaimedRewardPassBigWin,
            _ => info.ClaimedRewardPassPerfect,
        };
        return isClaimed ? State.Claimed
            : info.PassedMinRound <= StageChests.MostRoundsFor(rewardType) ? State.Waiting
            : State.NotEarned;
    }

    void Refresh()
    {
        foreach (var (type, chest) in Chests.Index())
        {
            var state = stage == null ? State.NotEarned : StateOf(stage.StageCode, type);
            chest.Claimed.SetActive(state == State.Claimed);
            chest.Waiting.SetActive(state == State.Waiting);
            chest.Button.TargetImage?.Enabled = state == State.NotEarned;
        }
        EarlierChestsGo.SetActive(stage != null && HasWaitingRewardBefore(stage.StageCode));
    }

    void Open(ProtoClaimPVEStageRewardRes reply)
    {
        Refresh();
        if (stage?.StageCode != reply.StageCode) return;
        if (StageChests.RewardsOf(stage, reply.RewardType) is not { } rewards) return;
        Gains.NameThoseWithoutBar(rewards);

        var chest = Chests[reply.RewardType].Button.Transform;
        Flash.Transform.Position = chest.Position;
        UiUtil.Restart(Flash);
        chest.LocalScale = new Vector3(.8f, 1.4f, 1);
        chest.TweenScale(1, .8f).Eased(Ease.OutElastic);
    }

    enum State { NotEarned, Waiting, Claimed }

    /// <summary>The button's own picture is the chest at rest.</summary>
    sealed record Chest(Button Button, SceneObject Claimed, SceneObject Waiting);
}
