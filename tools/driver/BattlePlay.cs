using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>Beginning one battle, and letting it be fought.</summary>
public static class BattlePlay
{
    const int AllCells = 20;

    extension(HeadlessGame game)
    {
        public BWarSceneCtrl Field => BWarSceneCtrl.Instance;

        public BUnitCtrl Hero => game.Field.BattlePlayerCtrl.UnitCtrl;

        /// <summary>Sets the battlefield up, switched off, as the start button does before a run.</summary>
        public HeadlessGame LoadBattlefield(string map)
        {
            var loading = BWar.Instance.StartTask(BattleScene.Load(map));
            return game.WaitUntil(() => loading.IsDone);
        }

        /// <summary>From the home screen: starts a run, skips to the battle's day, and presses the battle button.</summary>
        public HeadlessGame BeginBattle(Battle battle)
        {
            game.StartRunWith(battle.Stage, battle.Items);
            if (battle.Day > 1) game.SkipToDay(battle.Day);

            Chance.Seed(battle.Seed);
            foreach (var (attr, value) in battle.Attributes) game.Run.unitDataPlayer.AddAttrVal(attr, value);
            foreach (var skill in battle.Skills) game.Choose(SkillConfTable.Instance.GetRecord(skill)!);
            game.Field.BattlePlayerCtrl.PreLoadAvatarAndHpInfo(game.Run.unitDataPlayer, BackpackDataService.ChosenHero);
            return game.Tap("ButtonBattle").WaitUntil(game.Field.IsWorking);
        }

        /// <summary>Runs frames until the day is won or the hero has fallen, and answers whether he stands.</summary>
        /// <param name="framesPerSecond">Of the device that is played on.</param>
        /// <param name="seconds">Of real time; a longer battle counts as hanging.</param>
        /// <param name="eachFrame">Runs after each frame.</param>
        public bool FightOn(int framesPerSecond = 60, int seconds = 600, Action? eachFrame = null)
        {
            for (var left = framesPerSecond * seconds; game.Field.IsWorking(); left--)
            {
                if (left == 0)
                    throw game.Log.Failure($"After {seconds} s these still fight: {string.Join(", ", game.Field.Units.Select(Describe))}.");
                game.World.Step(1d / framesPerSecond);
                eachFrame?.Invoke();
            }
            return !game.Hero.IsDeath();
        }

        void StartRunWith(int stage, int[] items)
        {
            var cells = ConstConfTable.Instance.GetRecord(ConstConf.BackpackInitGeZiCount)!;
            var (usualCells, usualItems) = (cells.IntValue, MockDb.GetPlayersBean().AbleToUseInitItems);
            (cells.IntValue, MockDb.GetPlayersBean().AbleToUseInitItems) = (AllCells, [.. items]);
            game.StartRun(stage);
            (cells.IntValue, MockDb.GetPlayersBean().AbleToUseInitItems) = (usualCells, usualItems);
        }

        void SkipToDay(int day)
        {
            game.Run.Course.StoreDay(day);
            foreach (var vanguard in game.Field.Units.ToList())
            {
                game.Field.UnInstallUnit(vanguard);
                vanguard.SceneObject.Destroy();
            }
        }

        // Without its experience, whose level-up would ask for another choice.
        void Choose(SkillConf skill)
        {
            (var experience, skill.GetBattleExp) = (skill.GetBattleExp, 0);
            game.Run.Skills.Take(skill, Vector3.Zero);
            skill.GetBattleExp = experience;
        }
    }

    static string Describe(BUnitCtrl unit) => $"{unit.Name} with {unit.GetUnitData().GetHp()} at {unit.Transform.Position:F1}";
}
