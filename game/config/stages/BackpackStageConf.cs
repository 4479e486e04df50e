namespace zolm.confapi;

/// <summary>A stage: its days, monsters, boss and rewards. The first row is where a new player starts.</summary>
public sealed class BackpackStageConf : KeyAbleConf<int>
{
    /// <summary>The main line counts 1, 2, 3… without gaps.</summary>
    public int StageCode;

    public StageType StageTypeCode;

    /// <summary>Template below "template/stageicongroup/".</summary>
    public string StageImageIcon = "";

    /// <summary>Picture below "battlescene/".</summary>
    public string BattleMap = "";

    /// <summary>1: no advert multiplies the reward until this main stage has been passed.</summary>
    public int DisableAdvRewardWhileFirstPass;

    /// <summary>Entries "monster:level"; the first entry of a monster counts.</summary>
    public string[] LittleMonsterLevels = [];

    /// <summary>Run one after another when a run begins.</summary>
    public BattleRoundEventType[] BattleStartEvent = [];

    /// <summary>Entries "item:weight" that make an item likelier here; a lone id is its own weight.</summary>
    public string[] ExtraAddItemRefreshWeights = [];

    /// <summary>First-level items that join the draws of this stage.</summary>
    public int[] NewDropItem = [];

    /// <summary>The item that a win unlocks, if any.</summary>
    public string PassDropItem = "";

    /// <summary>Added to the coin multiplier of a win; on the main line only the first time, and then at least 1.</summary>
    public int CapsRewardExtraRate;

    /// <summary>The days to survive; the boss comes on the last.</summary>
    public int Rounds;

    /// <summary>Diamonds for a win; a main stage pays them once.</summary>
    public int RewardDiamond;

    /// <summary>Soul stones for a win; a main stage pays them once.</summary>
    public int RewardBangBangTang;

    /// <summary>The ordinary monster, which also makes up the vanguard and the waves.</summary>
    public int MainMonsterId;

    /// <summary>Entries "day:monster:count" of extra monsters.</summary>
    public string[] RoundSpecialMonsters = [];

    /// <summary>The share of the day's monsters that must be dead before the boss comes.</summary>
    public float BossShowUpTimeRate;

    /// <summary>Read like <see cref="RoundSpecialMonsters"/>.</summary>
    public string[] RoundEliteMonsters = [];

    /// <summary>The boss's unit code; empty for a stage without one.</summary>
    public string BossMonsterId = "";

    /// <summary>Replaces the boss's own hit points when above 0.</summary>
    public int BossHp;

    /// <summary>Replaces the boss's own damage when above 0.</summary>
    public int BossDamage;

    /// <summary>Monsters appear at a depth between this and <see cref="MonsterGenRangeMax"/>.</summary>
    public float MonsterGenRangeMin;

    public float MonsterGenRangeMax;

    /// <summary>Day d brings d times this many monsters, the extra ones included.</summary>
    public int AddMonstersPerRound;

    /// <summary>Ordinary monsters sent between two pauses.</summary>
    public int SendArmyPerWaveBatch;

    /// <summary>A pause lasts between this and <see cref="MaxWaitSecondPerWaveBatch"/>.</summary>
    public float MinWaitSecondPerWaveBatch;

    public float MaxWaitSecondPerWaveBatch;

    /// <summary>Entries "wave:seconds" that fix the pause after a wave.</summary>
    public string[] WaveBatchCustomWait = [];

    /// <summary>Rows of monsters that come each day on top of the day's total.</summary>
    public int TotalWaveBatchs;

    /// <summary>The least and the greatest n for a row of 2n + 1 monsters.</summary>
    public int[] WaveBatchDefaultRandomMonsterCount = [];

    /// <summary>Entries "wave:monster" for waves of another monster.</summary>
    public string[] WaveBatchMonster = [];

    /// <summary>Entries "day:seconds" that hold the extra monsters back.</summary>
    public string[] SpecialMonsterSendDelaySecondsPerRound = [];

    /// <summary>Extra monsters of one kind sent between two pauses.</summary>
    public int SendArmyPerWaveBatchSpecialMonster;

    public float MinWaitSecondPerWaveBatchSpecialMonster;
    public float MaxWaitSecondPerWaveBatchSpecialMonster;

    /// <summary>Names the boss's line-up for the preview, "config/recommendzhenrong/Stage_{id}.txt".</summary>
    public string BossStageId = "";

    /// <summary>Only shown, in the preview, like <see cref="InitStaminaBoss"/>.</summary>
    public int InitHpBoss;

    public int InitStaminaBoss;

    /// <summary>The unit whose class picks the preview's bag picture.</summary>
    public int MonsterId;

    /// <summary>Rewards for passing, claimed once.</summary>
    public string[] PassRewards = [];

    /// <summary>Rewards for passing within <see cref="ConstConf.PVEBigPassRewardRoundLimit"/> days.</summary>
    public string[] PassBigWinRewards = [];

    /// <summary>Rewards for passing within <see cref="ConstConf.PVEPerfectPassRewardRoundLimit"/> days.</summary>
    public string[] PassPerfectWinRewards = [];

    // Part of the file's form, but without effect on the game.
    public string StageName = "";
    public string StageImageBg = "";
    public string[] BattleStartRandomChestEvent = [];
    public int RewardCapsOneFixPerMonsters;
    public int RewardCapsPerMonstersByOdds;
    public float RewardCapsPerMonstersOdds;
    public int BossRound;
    public string[] BossAddAttrs = [];
    public int InitHpPlayer;
    public int InitStaminaPlayer;
    public int TotalRetries;
    public int RoleSubClassItemGotRound;
    public int CoinRewardWinDouble;
    public int ExpReward;
    public string Comments = "";

    public override int GetConfKey() => StageCode;
}

public sealed class BackpackStageConfTable : ConfTable<BackpackStageConfTable, int, BackpackStageConf>
{
    /// <summary>The last stage of the main line up to that one, which may be known to a later version only.</summary>
    public BackpackStageConf LastUpTo(int stageCode) =>
        List.LastOrDefault(stage => stage.StageTypeCode == StageType.Main && stage.StageCode <= stageCode) ?? List[0];
}
