using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

/// <summary>The battlefield without a run's screen: a hero with 100 life and no weapon, and monsters of the tests' own.</summary>
public abstract class BattlefieldTest : GameTest
{
    /// <summary>100 life, 10 damage every 2 seconds at a range of 1, 2 metres a second.</summary>
    protected const int Brawler = 9001;

    /// <summary>The same, but it strikes from 5 metres.</summary>
    protected const int Spitter = 9002;

    /// <summary>The same as the first, but it never moves.</summary>
    protected const int Post = 9003;

    protected BattlefieldTest() : base(HeadlessGame.AtHome())
    {
        HeroConfTable.Instance.Add(Row(Brawler, speed: 2, range: 1), Row(Spitter, speed: 2, range: 5), Row(Post, speed: 0, range: 1));
        Game.LoadBattlefield("meadow");
        UIManager.CloseUI<UIGameHome>();
        HeroRow.OnReviveSkillCode = ""; // The tables may make him pay for a revival.
        Player = BWar.SinkHeroBaseAttrs(new UnitData(), 1001);
        Player.SetAttrVal(BattleAttrMaxHP, 100);
        BeginRun();
    }

    /// <summary>What the hero starts each day from.</summary>
    protected UnitData Player { get; }

    protected static BWarSceneCtrl Scene => BWarSceneCtrl.Instance;

    protected static BUnitCtrl Hero => Scene.BattlePlayerCtrl.UnitCtrl;

    protected static List<BUnitCtrl> Enemies => [.. Scene.Units.Where(unit => unit.Legion == UnitLegion.Enemy)];

    static HeroConf HeroRow => HeroConfTable.Instance.GetRecord(1001)!;

    protected static Vector3 FromHero(BUnitCtrl unit) => unit.Transform.Position - Hero.Transform.Position;

    protected static float Life(BUnitCtrl unit) => unit.GetUnitData().GetHp();

    protected static BUnitCtrl With(BUnitCtrl unit, params (BattleAttr Attr, float Value)[] values)
    {
        foreach (var (attr, value) in values) unit.GetUnitData().SetAttrVal(attr, value);
        return unit;
    }

    protected static void Kill(BUnitCtrl unit) => unit.OnDamageVo(null, new UnitData(), 1e6f, false, false, 0);

    /// <summary>Puts a monster so far to the right of the hero, and so far before him.</summary>
    protected static BUnitCtrl Put(int monster, float x, float ahead)
    {
        var unit = Scene.MonsterManagersCtrl.GenerateOneMonster(monster, false, 0, 0)!;
        unit.Transform.Position = Hero.Transform.Position + new Vector3(x, 0, ahead);
        return unit;
    }

    protected void BeginRun()
    {
        Scene.OnEnterBattle();
        Scene.MoveWarSceneObjectRootPosALittleDown(0);
        Scene.BattlePlayerCtrl.PreLoadAvatarAndHpInfo(Player, HeroRow);
    }

    /// <summary>Starts a day of so many posts.</summary>
    protected void BeginDay(int monsters, Action<MonsterGenContext>? change = null)
    {
        var day = new MonsterGenContext
        {
            _stageConf = new BackpackStageConf(),
            playerHeroConf = HeroRow,
            mainMonsterId = Post,
            totalMonsters = monsters,
            MonsterGenRangeMin = 10,
            MonsterGenRangeMax = 10,
            MinWaitSecondPerWaveBatch = 1,
            MaxWaitSecondPerWaveBatch = 1,
        };
        change?.Invoke(day);
        BWar.Instance.TaskMissionCtrl.SetMissionData(day.totalMonsters, 3, 1);
        Scene.OnWarStart(day, Player);
    }

    /// <summary>Starts a day on which nobody comes, and which doesn't end.</summary>
    protected void BeginEmptyDay() => BeginDay(0, day =>
    {
        day.AddSpecialMonster(Post, 1);
        day.SpecialMonsterSendDelaySeconds = 1000;
    });

    static HeroConf Row(int code, float speed, float range) => new()
    {
        Code = code,
        SubCategory = HeroCategory.Monster,
        Appearance = "jelly",
        AttackAnimationName = "attack",
        InitHp = 100,
        InitDamage = 10,
        InitAttackCooltime = 2,
        InitMoveSpeed = speed,
        AttackRange = range,
        DistantAttack = range > 1 ? 1 : 0,
        AtkAffectTarget = BattleAffectTarget.EnemyNearby,
    };
}
