namespace Zolm.Logic.Ui.Battle;

/// <summary>The enemies of one day, and what hangs on beating them. The round home fills it in from the stage's row.</summary>
public sealed partial class MonsterGenContext
{
    const int DefaultHalfWave = 5;

    public BackpackStageConf _stageConf = null!;
    public HeroConf playerHeroConf = null!;

    public int mainMonsterId;

    /// <summary>Ordinary and special monsters together; waves and the vanguard come on top.</summary>
    public int totalMonsters = 4;

    public Dictionary<int, int> monsterLevelsDict = [];
    public float MonsterGenRangeMin;
    public float MonsterGenRangeMax;
    public int SendArmyPerWaveBatch = 4;
    public float MinWaitSecondPerWaveBatch = .5f;
    public float MaxWaitSecondPerWaveBatch = 3.5f;

    /// <summary>How many of each kind, in the order in which they set out.</summary>
    public OrderedDictionary<int, int>? specialMonsters;

    public float SpecialMonsterSendDelaySeconds;
    public int SendArmyPerWaveBatchSpecialMonster = 2;
    public float MinWaitSecondPerWaveBatchSpecialMonster = .5f;
    public float MaxWaitSecondPerWaveBatchSpecialMonster = 3.5f;

    /// <summary>Empty on a day without a boss.</summary>
    public string? BossMonsterId;

    public float BossHp = 3000;
    public float BossDamage = 35;
    public float bossShowUpTimeRate = .75f;

    /// <summary>The items that the monsters carry; they fill the storage box in the night.</summary>
    public List<int> monsterDropItems = [];

    public float capsRewardExtraRate;
    public int RewardDiamond;
    public int RewardBangBangTang;
    public bool StagePassedBefore;
    public bool DisableBattleEndAdvReward;
    public int preMaxRound = 1;

    // Taken over from the row, but without effect on the game.
    public int CapsRewardPerMonstersByOdds = 3;
    public float CapsRewardOdds = .8f;
    public int CapsRewardOneFixPerMonsters = 8;

    /// <summary>How many march on either side of the middle one in each wave of the day.</summary>
    public int[] HalfWaves => field ??= [.. Enumerable.Range(0, Math.Max(_stageConf.TotalWaveBatchs, 0)).Select(_ => DrawHalfWave())];

    /// <summary>The kinds that any stage sends as elites.</summary>
    public IReadOnlySet<int> Elites => field ??= BackpackStageConfTable.Instance.List.SelectMany(stage => stage.RoundEliteMonsters)
        .Select(entry => entry.Split(':')).Where(parts => parts.Length == 3).Select(parts => StringUtils.ToInt32(parts[1])).ToHashSet();

    public bool HasBoss => !string.IsNullOrEmpty(BossMonsterId);

    public int GetMonsterLevel(int monsterId) => monsterLevelsDict.GetValueOrDefault(monsterId, 1);

    public void SetMonsterLevel(int monsterId, int level) => monsterLevelsDict[monsterId] = level;

    public void AddSpecialMonster(int monsterId, int count)
    {
        specialMonsters ??= [];
        specialMonsters[monsterId] = specialMonsters.GetValueOrDefault(monsterId) + count;
    }

    public int GetTotalGenSpecialMonsters() => specialMonsters?.Values.Sum() ?? 0;

    public int GetTotalGenNormalMonsters() => Math.Max(totalMonsters - GetTotalGenSpecialMonsters(), 0);

    /// <summary>The monsters of the waves after so many.</summary>
    public int GetTotalWaveMonsters(int wavesSent = 0) => HalfWaves.Skip(wavesSent).Sum(half => 2 * half + 1);

    int DrawHalfWave() =>
        _stageConf.WaveBatchDefaultRandomMonsterCount is [var least, var most] ? Chance.Range(least, most + 1) : DefaultHalfWave;
}
