namespace ScriptsGame.DataService;

/// <summary>The run under way, the last battle's result, and which rewards of the stages are claimed.</summary>
public sealed partial class BackpackDataService : SingletonComponent<BackpackDataService>
{
    const int FirstStage = 1;

    static readonly PerWorld<Dictionary<int, ProtoPVEStageRewardInfo>> StageRewardDict = new(() => []);
    static readonly PerWorld<ProtoBackpackBattleResultNotifyRes?> battleResultNotifyRes = new();
    static readonly PerWorld<bool> hasSyncStageRewardData = new();

    /// <inheritdoc cref="CurrentRun.Record"/>
    public static ProtoBackpackData? LatestBackpackData => CurrentRun.Instance.Record;

    public static ref ProtoBackpackBattleResultNotifyRes? BattleResultNotifyRes => ref battleResultNotifyRes.Value;

    /// <summary>The whole list of the stages' reward states has come.</summary>
    public static bool HasSyncStageRewardData { get => hasSyncStageRewardData.Value; private set => hasSyncStageRewardData.Value = value; }

    /// <summary>Who plays the runs; none before the run's data has come, or if a server has named something else.</summary>
    public static HeroConf? HeroInUse =>
        LatestBackpackData is { } run && ItemDataService.Instance.GetItem(run.HeroObjectId) is { } item
            ? HeroConfTable.Instance.GetRecord(item.ItemId)
            : null;

    /// <summary>The hero in use, or else the one whom every player begins with.</summary>
    public static HeroConf ChosenHero =>
        HeroInUse ?? HeroConfTable.Instance.Dict[ConstServerConfTable.GetInt(ConstServerConf.RoleInitClassHeroCode)];

    public static void DoStartPVEGame(string pveStageCode) => UiUtil.AskServer(new ProtoBackpackStartNewBattleReq
    {
        BattleMode = (int)BackpackBattleMode.PVEStory,
        PveStageCode = pveStageCode,
    });

    public static void SendProtoBackpackDataReq() => SocketManager.SendReq(new ProtoBackpackDataReq());

    /// <summary>Asks for the stages' reward states unless the whole list has come before.</summary>
    public static void ReqAllStageRewardDataIfNeeded()
    {
        if (!HasSyncStageRewardData) ReqAllStageRewardData();
    }

    public static void ReqAllStageRewardData() => SocketManager.SendReq(new ProtoGetAllPVEStageRewardInfoReq());

    public static ProtoPVEStageRewardInfo? GetProtoPVEStageRewardInfo(int stageCode) => StageRewardDict.Value.GetValueOrDefault(stageCode);

    public static void ClearCachedBattleResultNotifyData() => BattleResultNotifyRes = null;

    /// <summary>Whether a run of that <see cref="BackpackBattleMode"/> is under way.</summary>
    public static bool IsBattleMode(int mode) =>
        LatestBackpackData is { BattleMode: not "" } run && StringUtils.ToInt32(run.BattleMode) == mode;

    public static bool IsPVEBattleMode() => IsBattleMode((int)BackpackBattleMode.PVEStory);

    /// <summary>The stage of the challenge run, or of the last one. Otherwise it logs an error and answers the first stage.</summary>
    public static BackpackStageConf GetCurrentStageConf()
    {
        var stages = BackpackStageConfTable.Instance;
        if (LatestBackpackData is { PveUsingStageCode: not "" } run
            && (run.BattleMode == "" || IsPVEBattleMode())
            && stages.GetRecord(StringUtils.ToInt32(run.PveUsingStageCode)) is { } stage) return stage;

        LogUtil.Error("Not found stage conf, change to use default stage 1, it should not happen!");
        return stages.GetRecord(FirstStage)!;
    }

    /// <summary>The highest stage reached or, once that is won, the next of the main line.</summary>
    public static int GetFixUpCurrentMainStageCodeLevel()
    {
        if (LatestBackpackData is not { } run) return FirstStage;
        var highest = run.PveMaxStageCode == "" ? FirstStage : StringUtils.ToInt32(run.PveMaxStageCode);
        var goesOn = run.PveMaxStagePassed && BackpackStageConfTable.Instance.GetRecord(highest + 1) is { StageTypeCode: StageType.Main };
        return goesOn ? highest + 1 : highest;
    }

    protected override void OnWake()
    {
        SceneObject.KeepAcrossScenes();
        ZolmDataResponse.AddCallback<ProtoBackpackBattleResultNotifyRes>(TakeBattleResult);
        ZolmDataResponse.AddCallback<ProtoGetAllPVEStageRewardInfoRes>(TakeStageRewards);
        ZolmDataResponse.AddCallback<ProtoClaimPVEStageRewardRes>(reply => Keep(reply.StageCode, reply.StageRewardInfo));

        // A push, in spite of its name.
        ZolmDataResponse.AddCallback<ProtoNotifyPVEStageRewardInfoUpdatedReq>(
            push => Keep(push.StageRewardInfo.StageCode, push.StageRewardInfo));
    }

    static void TakeBattleResult(ProtoBackpackBattleResultNotifyRes push)
    {
        BattleResultNotifyRes = push;
        UiUtil.ShowBattleSceneResult();
    }

    static void TakeStageRewards(ProtoGetAllPVEStageRewardInfoRes reply)
    {
        foreach (var rewards in reply.StageRewardInfo) Keep(rewards.StageCode, rewards);
        HasSyncStageRewardData = true;
    }

    // No stage is lost and no chest closes again, so a list that comes late or lacks some changes nothing of it.
    static void Keep(int stageCode, ProtoPVEStageRewardInfo rewards)
    {
        if (GetProtoPVEStageRewardInfo(stageCode) is { } known)
        {
            rewards.ClaimedRewardPass |= known.ClaimedRewardPass;
            rewards.ClaimedRewardPassBigWin |= known.ClaimedRewardPassBigWin;
            rewards.ClaimedRewardPassPerfect |= known.ClaimedRewardPassPerfect;
        }
        StageRewardDict.Value[stageCode] = rewards;
    }
}
