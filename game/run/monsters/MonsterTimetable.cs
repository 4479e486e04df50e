namespace Zolm.Logic.Ui.Battle;

/// <summary>When the monsters of one day set out: ordinary ones and each special kind in batches, and the waves.</summary>
sealed class MonsterTimetable(WarMonsterManagersCtrl generator, MonsterGenContext day)
{
    const int WaveRow = 3;
    const float WaveWarningSeconds = 2.5f;

    readonly List<TaskHandle> columns = [];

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
        if (day.SpecialMonsterSendDelaySeconds > 0) yield return PerformanceUtil.NewWaitForSeconds(day.SpecialMonsterSendDelaySeconds);
        yield return SendInBatches(
            monsterId, count, day.SendArmyPerWaveBatchSpecialMonster,
            day.MinWaitSecondPerWaveBatchSpecialMonster, day.MaxWaitSecondPerWaveBatchSpecialMonster);
    }

    IEnumerator SendInBatches(int monsterId, int count, int batch, float shortestPause, float longestPause)
    {
        for (var sent = 1; sent <= count; sent++)
        {
            generator.GenerateOneMonster(monsterId, boss: false, armyPosIndex: 0, xIndex: 0);
            if (sent < count && sent % Math.Max(batch, 1) == 0) yield return Pause(Chance.Range(shortestPause, longestPause));
        }
    }

    IEnumerator SendWaves(BackpackStageConf stage)
    {
        if (day.HalfWaves.Length == 0) yield break;
        var warning = LanguageTextManager.GetText(LanguageKeysConst.ui_text_battle_wave_coming);
        BWar.Instance.DangerHintCtrl.ShowHintAnimation(warning, DangerHintCtrl.Red);
        yield return PerformanceUtil.NewWaitForSeconds(WaveWarningSeconds);

        for (var wave = 1; ; wave++)
        {
            var monsterId = EntryOf(wave, stage.WaveBatchMonster) is { } other ? StringUtils.ToInt32(other) : day.mainMonsterId;
            generator.DoSendOneRowArmyForEnemy(monsterId, WaveRow, day.HalfWaves[wave - 1]);
            if (wave == day.HalfWaves.Length) yield break;

            var drawn = Chance.Range(day.MinWaitSecondPerWaveBatch, day.MaxWaitSecondPerWaveBatch);
            yield return Pause(EntryOf(wave, stage.WaveBatchCustomWait) is { } custom ? StringUtils.ToSingle(custom) : drawn);
            if (BWarSceneCtrl.Instance.IsWorking()) continue;
            BWar.Instance.TaskMissionCtrl.AddExtraMonsters(-day.GetTotalWaveMonsters(wavesSent: wave));
            yield break;
        }
    }

    // In tenths of a second, so that the shared waits stay few.
    static WaitForSeconds Pause(float seconds) => PerformanceUtil.NewWaitForSeconds(MathF.Round(seconds * 10) / 10);

    static string? EntryOf(int wave, string[] entries) =>
        entries.Select(entry => entry.Split(':')).FirstOrDefault(parts => parts.Length >= 2 && StringUtils.ToInt32(parts[0]) == wave)?[1];
}
