/*
 * Start launches one task for the ordinary monsters, one for each special kind and one for the
 * waves, and they run side by side. They belong to the generator, so its StopAllTasks ends them
 * too. Batches pause through Fight, which counts fighting time alone. The pause between waves runs
 * on regardless, and the waves then end if there is no fighting.
 */
namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// When the monsters of one day set out: ordinary ones and each special kind in batches, and the waves. Nobody comes while the hero lies.
/// </summary>
sealed class MonsterTimetable(WarMonsterManagersCtrl generator, MonsterGenContext day)
{
    const int WaveRow = 3;
    const float WaveWarningSeconds = 2.5f;

    /// <summary>What a sum of frames may fall short of a wait of whole frames.</summary>
    const float Rounding = 1e-4f;

    readonly List<TaskHandle> columns = [];

    /// <summary>
    /// An empty list counts as done too, so this tells something only after Start.
    /// </summary>
    public bool IsDone => columns.TrueForAll(static column => column.IsDone);

    public void Start()
    {
        columns.Add(generator.StartTask(SendNormal()));
        foreach (var (monsterId, count) in day.specialMonsters ?? []) columns.Add(generator.StartTask(SendSpecial(monsterId, count)));
        columns.Add(generator.StartTask(SendWaves(day._stageConf)));
    }

    IEnumerator SendNormal() => SendInBatches(
        day.mainMonsterId, day.GetTotalGenNormalMonsters(), day.SendArmyPerWaveBatch,
        day.MinWaitSecondPerWaveBatch, day.MaxWaitSecondPerWaveBatch);

    IEnumerator SendSpecial(int monsterId, int count)
    {
        if (day.SpecialMonsterSendDelaySeconds > 0) yield return Fight(day.SpecialMonsterSendDelaySeconds);
        yield return SendInBatches(
            monsterId, count, day.SendArmyPerWaveBatchSpecialMonster,
            day.MinWaitSecondPerWaveBatchSpecialMonster, day.MaxWaitSecondPerWaveBatchSpecialMonster);
    }

    IEnumerator SendInBatches(int monsterId, int count, int batch, float shortestPause, float longestPause)
    {
        for (var sent = 1; sent <= count; sent++)
        {
            generator.GenerateOneMonster(monsterId, boss: false, armyPosIndex: 0, xIndex: 0);
            // With 10 monsters in batches of 4, pauses follow the 4th and the 8th. None follows
            // the last one, so the column is done as soon as it is sent. A batch size of 0 counts
            // as 1.
            if (sent < count && sent % Math.Max(batch, 1) == 0) yield return Fight(InTenths(Chance.Range(shortestPause, longestPause)));
        }
    }

    IEnumerator SendWaves(BackpackStageConf stage)
    {
        if (day.HalfWaves.Length == 0) yield break;
        var warning = LanguageTextManager.GetText(LanguageKeysConst.ui_text_battle_wave_coming);
        BWar.Instance.DangerHintCtrl.ShowHintAnimation(warning, DangerHintCtrl.Red);
        yield return Fight(WaveWarningSeconds);

        for (var wave = 1; ; wave++)
        {
            var monsterId = EntryOf(wave, stage.WaveBatchMonster) is { } other ? StringUtils.ToInt32(other) : day.mainMonsterId;
            generator.DoSendOneRowArmyForEnemy(monsterId, WaveRow, day.HalfWaves[wave - 1]);
            if (wave == day.HalfWaves.Length) yield break;

            var drawn = Chance.Range(day.MinWaitSecondPerWaveBatch, day.MaxWaitSecondPerWaveBatch);
            var pause = EntryOf(wave, stage.WaveBatchCustomWait) is { } custom ? StringUtils.ToSingle(custom) : drawn;
            yield return PerformanceUtil.NewWaitForSeconds(InTenths(pause));

            // The waves that were to follow give up a hero who lies.
            if (BWarSceneCtrl.Instance.IsWorking()) continue;
            // Wave counts those already sent. With three waves of half width 5, stopping after the
            // first takes 2 * 11 = 22 monsters off the mission's count, which would otherwise
            // include some that never come.
            BWar.Instance.TaskMissionCtrl.AddExtraMonsters(-day.GetTotalWaveMonsters(wavesSent: wave));
            yield break;
        }
    }

    /// <summary>Lets so much time pass, but only while there is fighting.</summary>
    static IEnumerator Fight(float seconds)
    {
        while (seconds > Rounding)
        {
            yield return null;
            if (BWarSceneCtrl.Instance.IsWorking()) seconds -= Time.DeltaTime;
        }
    }

    /// <summary>
    /// A pause of up to .05 becomes 0, and Fight then ends without waiting a frame.
    /// </summary>
    static float InTenths(float seconds) => MathF.Round(seconds * 10) / 10;

    /// <summary>
    /// Entries read "wave:value", with waves counted from 1: "2:7" gives "7" for wave 2. The first
    /// match wins, an entry without a colon is passed over, and null lets the caller fall back on
    /// the day's own value.
    /// </summary>
    static string? EntryOf(int wave, string[] entries) =>
        entries.Select(entry => entry.Split(':')).FirstOrDefault(parts => parts.Length >= 2 && StringUtils.ToInt32(parts[0]) == wave)?[1];
}
