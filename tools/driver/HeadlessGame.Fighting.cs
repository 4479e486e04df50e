using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

// Battles.
public sealed partial class HeadlessGame
{
    const int AllCells = 20;

    public BWarSceneCtrl Field => BWarSceneCtrl.Instance;

    public BUnitCtrl Hero => Field.BattlePlayerCtrl.UnitCtrl;

    /// <summary>Sets the battlefield up, switched off, as the start button does before a run.</summary>
    public HeadlessGame LoadBattlefield(string map)
    {
        var loading = BWar.Instance.StartTask(BattleScene.Load(map));
        return WaitUntil(() => loading.IsDone);
    }

    /// <summary>From the home screen: starts a run, skips to the battle's day, and presses the battle button.</summary>
    public HeadlessGame BeginBattle(Battle battle)
    {
        StartRunWith(battle.Stage, battle.Items);
        if (battle.Day > 1)
        {
            Run.SaveRoundInfo(battle.Day);
            foreach (var vanguard in Field.Units.ToList())
            {
                Field.UnInstallUnit(vanguard);
                vanguard.SceneObject.Destroy();
            }
        }

        Chance.Seed(battle.Seed);
        foreach (var (attr, value) in battle.Attributes) Run.unitDataPlayer.AddAttrVal(attr, value);
        foreach (var skill in battle.Skills) Choose(SkillConfTable.Instance.GetRecord(skill)!);
        Field.BattlePlayerCtrl.PreLoadAvatarAndHpInfo(Run.unitDataPlayer, BackpackDataService.ChosenHero);
        return Tap("ButtonBattle").WaitUntil(Field.IsWorking);
    }

    /// <summary>Runs frames until the day is won or the hero has fallen, and answers whether he stands.</summary>
    /// <param name="framesPerSecond">Of the device that is played on.</param>
    /// <param name="seconds">Of real time; a longer battle counts as hanging.</param>
    /// <param name="eachFrame">Runs after each frame.</param>
    public bool FightOn(int framesPerSecond = 60, int seconds = 600, Action? eachFrame = null)
    {
        for (var left = framesPerSecond * seconds; Field.IsWorking(); left--)
        {
            if (left == 0) throw Log.Failure($"After {seconds} s these still fight: {string.Join(", ", Field.Units.Select(Describe))}.");
            World.Step(1d / framesPerSecond);
            eachFrame?.Invoke();
        }
        return !Hero.IsDeath();

        static string Describe(BUnitCtrl unit) => $"{unit.Name} with {unit.GetUnitData().GetHp()} at {unit.Transform.Position:F1}";
    }

    // Without its experience, whose level-up would ask for another choice.
    void Choose(SkillConf skill)
    {
        (var experience, skill.GetBattleExp) = (skill.GetBattleExp, 0);
        Run.OnSelectSkill(skill, Vector3.Zero);
        skill.GetBattleExp = experience;
    }

    void StartRunWith(int stage, int[] items)
    {
        var cells = ConstConfTable.Instance.GetRecord(ConstConf.BackpackInitGeZiCount)!;
        var (usualCells, usualItems) = (cells.IntValue, MockDb.GetPlayersBean().AbleToUseInitItems);
        (cells.IntValue, MockDb.GetPlayersBean().AbleToUseInitItems) = (AllCells, [.. items]);
        StartRun(stage);
        (cells.IntValue, MockDb.GetPlayersBean().AbleToUseInitItems) = (usualCells, usualItems);
    }
}
