namespace Zolm.Logic.Ui.Battle;

/// <summary>Puts monsters on the field: those of the day's timetable, the boss when its time has come, and single rows.</summary>
public sealed partial class WarMonsterManagersCtrl : Component
{
    const float LanesHalfWidth = 7.5f;
    const float DefaultDepth = 10;
    const float RowSpacing = 1.5f;
    const float MarchSeconds = 1;

    /// <summary>Metres by which the boss is drawn before those who stand before it: they reach up to its chin.</summary>
    const float BossLead = 1.2f;

    /// <summary>The boss comes down the middle. So far to either side, an elite hides nothing of his face.</summary>
    const float BesideBoss = 3.4f;

    public SceneObject WarMonsterGo = null!;
    public Transform[] ArmyMonsterPosList = [];
    public Transform[] ArmyHeroPosList = [];
    public Transform TransformPosX1 = null!;
    public Transform TransformPosX2 = null!;
    public BossEntrance BossEntrance = null!;

    MonsterGenContext? day;
    MonsterTimetable? timetable;
    bool isBossToCome;
    int generatedCount;
    DepthGroup? bossGroup;

    static BTaskMissionCtrl Mission => BWar.Instance.TaskMissionCtrl;

    public void StartToGenMonsters(MonsterGenContext genContext)
    {
        StopSending();
        (day, generatedCount, isBossToCome) = (genContext, 0, genContext.HasBoss);
        timetable = new MonsterTimetable(this, genContext);
        timetable.Start();
    }

    public bool IsSendEnemyTaskDone() => timetable is { IsDone: true };

    public bool IsAllMonstersExceptBossGenerated() => day != null && generatedCount >= day.totalMonsters;

    /// <summary>Nobody more comes today.</summary>
    public void StopSending()
    {
        StopAllTasks();
        isBossToCome = false;
    }

    public void OnExitBattle()
    {
        StopSending();
        (day, timetable) = (null, null);
        HSceneUtil.DestroyImmediateChilds(Transform);
    }

    /// <summary>The nearest place between the outer lanes and before the fence: a monster thrown beyond them couldn't be reached.</summary>
    public Vector3 KeepOnField(Vector3 position) => position with
    {
        X = Math.Clamp(position.X, TransformPosX1.Position.X, TransformPosX2.Position.X),
        Z = Math.Max(position.Z, TransformPosX1.Position.Z),
    };

    public void DoSendOneRowArmyForEnemy(int monsterId, int armyPosIndex, int halfCounter) =>
        DoSendOneRowArmy(monsterId, Math.Abs(armyPosIndex), halfCounter);

    /// <summary>One in the middle, and so many on either side.</summary>
    public void DoSendOneRowArmy(int monsterId, int armyPosIndex, int halfCounter) => SendRow(monsterId, false, armyPosIndex, halfCounter);

    /// <param name="armyPosIndex">0: anywhere at the far end. Above 0 an enemy row, below 0 an own one.</param>
    /// <param name="xIndex">The place in the row, counted from its middle.</param>
    /// <returns>None if the monster or the row doesn't exist.</returns>
    public BUnitCtrl? GenerateOneMonster(int monsterId, bool boss, int armyPosIndex, int xIndex)
    {
        if ((armyPosIndex == 0 ? PlaceAtFarEnd(monsterId, boss) : PlaceInRow(armyPosIndex, xIndex)) is not { } place) return null;
        generatedCount++;
        if (HeroConfTable.Instance.GetRecord(monsterId) is not { } row)
        {
            CountAsBeaten(monsterId, boss, isEnemy: armyPosIndex >= 0);
            return null;
        }

        var unit = WarMonsterGo.CopyTo(Transform, row.Appearance).GetComponent<BUnitCtrl>()!;
        unit.Transform.LocalPosition = place;
        unit.Legion = armyPosIndex < 0 ? UnitLegion.Own : UnitLegion.Enemy;
        unit.BossFlag = boss;
        unit.SceneObject.SetActive(true);
        unit.SetUnitInitData(monsterId, null);
        unit.GetUnitData().AddAttrVal(BWar.Instance.EnemyInitUnitData);
        if (BWarSceneCtrl.Instance.GetMonsterGenContext() is { } context) MonsterStats.Apply(unit.GetUnitData(), row, boss, context);
        BWarSceneCtrl.Instance.InstallUnit(unit);

        if (armyPosIndex != 0) unit.MarchIn(StartOf(unit.Legion), place.Z, MarchSeconds);
        Present(unit);
        return unit;
    }

    protected override void OnUpdate()
    {
        if (!isBossToCome || !BWarSceneCtrl.Instance.IsWorking() || !IsAllMonstersExceptBossGenerated()) return;
        if (day!.totalMonsters > 0 && !Mission.HasMonsterKilledByRate(Math.Min(day.bossShowUpTimeRate, 1))) return;
        isBossToCome = false;
        GenerateOneMonster(StringUtils.ToInt32(day.BossMonsterId), boss: true, armyPosIndex: 0, xIndex: 0);
    }

    // No elite that was thrown before him is covered: it would take hits that nobody sees.
    protected override void OnLateUpdate()
    {
        if (bossGroup.OrNull() is not { } boss) return;
        var (lead, units) = (BossLead, BWarSceneCtrl.Instance.Units);
        for (var i = 0; i < units.Count; i++)
        {
            var way = boss.Transform.Position - units[i].Transform.Position;
            if (way.Z > 0 && way.Z < lead && Math.Abs(way.X) < BesideBoss && IsElite(units[i])) lead = way.Z * .9f;
        }
        boss.Lead = lead;
    }

    bool IsElite(BUnitCtrl unit) => unit.GetHeroConf() is { } row && IsElite(row.Code);

    bool IsElite(int monsterId) => day?.Elites.Contains(monsterId) == true;

    void SendRow(int monsterId, bool boss, int row, int half)
    {
        GenerateOneMonster(monsterId, boss, row, 0);
        for (var step = 1; step <= half; step++)
        {
            GenerateOneMonster(monsterId, boss, row, step);
            GenerateOneMonster(monsterId, boss, row, -step);
        }
    }

    // Places are the field's own, as it may still be sliding into view.
    Vector3 PlaceAtFarEnd(int monsterId, bool boss)
    {
        var lane = Chance.Range(-LanesHalfWidth, LanesHalfWidth);
        if (day is { HasBoss: true } && IsElite(monsterId))
            lane = MathF.CopySign(float.Lerp(BesideBoss, LanesHalfWidth, Math.Abs(lane) / LanesHalfWidth), lane);
        var depth = day == null ? DefaultDepth : Chance.Range(day.MonsterGenRangeMin, day.MonsterGenRangeMax);
        return new Vector3(boss ? 0 : lane, 0, depth);
    }

    Vector3? PlaceInRow(int row, int xIndex)
    {
        var markers = row > 0 ? ArmyMonsterPosList : ArmyHeroPosList;
        if (markers.Length == 0) return null;
        var (left, right) = (OnField(TransformPosX1).X, OnField(TransformPosX2).X);
        var placesPerSide = (int)((right - left) / RowSpacing) / 2 + 1;
        var x = (left + right) / 2 + xIndex % placesPerSide * RowSpacing;
        return new Vector3(x, 0, OnField(markers[(Math.Abs(row) - 1) % markers.Length]).Z);
    }

    Vector3 OnField(Transform marker) => Transform.InverseTransformPoint(marker.Position);

    float StartOf(UnitLegion side) =>
        OnField(side == UnitLegion.Own ? BWarSceneCtrl.Instance.BattlePlayerCtrl.Transform : BWarSceneCtrl.Instance.monsterHoleTransform).Z;

    void Present(BUnitCtrl monster)
    {
        var bars = BWar.Instance.HpBarManagerCtrl;
        var bar = monster.BossFlag ? bars.ShowBossBar(monster) : bars.NewHpBar(monster.HeadHpBarTransform);
        bar.Stays = IsElite(monster);
        monster.SetHpBarCtrl(bar);
        monster.ShowFooterStateBuff();
        if (monster.BossFlag)
        {
            bossGroup = monster.GetComponent<DepthGroup>();
            monster.Avatar.KeepComposure();
            BossEntrance.Play(monster);
            return;
        }
        monster.Avatar.PopUp();
        if (!bar.Stays) monster.Avatar.PaleFarOff(monster.Transform);
        BWar.Instance.MonsterDropItemManageCtrl.CheckDropItemOnMonsterGenerated(monster);
    }

    // Or the day, which waits for it, would never end.
    static void CountAsBeaten(int monsterId, bool boss, bool isEnemy)
    {
        LogUtil.Error("Monster {0} has no row in HeroConf and counts as beaten", monsterId);
        if (isEnemy) Mission.OnKillOneMonster();
        if (boss) BWarSceneCtrl.Instance.BossDead = true;
    }
}
