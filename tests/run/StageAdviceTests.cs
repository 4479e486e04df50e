namespace Pip.Tests;

/// <summary>What awaits the backpack is said with the supplies. After a defeat, what would help most comes first.</summary>
public sealed class StageAdviceTests
{
    const int Stage = 4;
    const int ThrowingStar = 116;

    /// <summary>Of one cell each, and at their top level.</summary>
    static readonly int[] Others = [106, 109, 115, 203, 209, 212, 218, 221, 306];

    [Theory]
    [InlineData(LanguageTextManager.LOCALE_ZH_CN)]
    [InlineData(LanguageTextManager.LOCALE_EN)]
    public void The_advice_turns_to_the_boss_in_time_and_each_stage_s_fits_its_place(string locale)
    {
        using var game = HeadlessGame.AtHome(_ => LanguageSetting.SetLanguageLocale(locale)).StartRun(Stage);
        var stage = BackpackDataService.GetCurrentStageConf();
        var names = HeroConfTable.Instance.List.Select(row => LanguageTextManager.GetText(LanguageKeysConst.HeroName(row.Code))!);
        var fall = new Downfall(LanguageKeysConst.ui_text_felled_by_blow, names.MaxBy(name => name.Length), 9999);
        object?[] forecast = [1.5f, 25, LanguageTextManager.GetText(LanguageKeysConst.ui_text_boss_shrugs_off, 40)];
        AssertSupplyGives(LanguageKeysConst.StageAdvice, day: 1);

        // The boss's numbers come with his advice: he takes 100 of 400 life at a blow, and feels six tenths of each hit.
        var boss = HeroConfTable.Instance.Dict[StringUtils.ToInt32(stage.BossMonsterId)];
        (boss.InitAttackCooltime, boss.InitDefense, boss.InitPlayerAttrs) = (1.5f, 0, [new(BattleAttr.BattleAttrDamageReducePer, 40)]);
        stage.BossDamage = 110;
        game.Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrMaxHP, 400);
        game.Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrDefense, 10);
        AssertSupplyGives(LanguageKeysConst.StageBossAdvice, day: stage.Rounds - 1);

        // From here on, each advice comes after what felled the hero.
        game.Field.BattlePlayerCtrl.Downfall = fall;
        game.Hero.MarkAsDeath();

        Pack(Others);
        Purse.TryPay(ItemConf.Coin, (int)Purse.CountOf(ItemConf.Coin));
        stage.BossAdvisedItems = [];
        AssertDefeatGives(LanguageKeysConst.StageAdvice, day: stage.Rounds - 1);
        AssertDefeatGives(LanguageKeysConst.StageBossAdvice, day: stage.Rounds);

        stage.BossAdvisedItems = [ThrowingStar];
        var star = LanguageTextManager.GetText(LanguageKeysConst.BackpackItemName(ThrowingStar))!;
        foreach (var (packed, key, arguments) in new (int[], string, object[])[]
        {
            (Others[3..], LanguageKeysConst.ui_text_lost_with_room, [3]),
            ([ThrowingStar, ThrowingStar, .. Others[3..]], LanguageKeysConst.ui_text_lost_with_twins, []),
            (Others, LanguageKeysConst.ui_text_lost_without, [star]),
            ([ThrowingStar + 1, .. Others[1..]], LanguageKeysConst.ui_text_lost_too_low, [star, 2]),
            ([ThrowingStar + 2, .. Others[1..]], LanguageKeysConst.ui_text_lost_to_train, []),
        })
        {
            Pack(packed);
            ShowDefeat(stage.Rounds, pay: 100);
            AssertAdvice(game.Run.BattleResultFailCtrl, key, arguments);
            game.Run.BattleResultFailCtrl.Hide();
        }

        // The pack lacks nothing now, so the next thing to look at is how he fell.
        var spells = SkillDraw.RowsOf(BattleSkillCategory.ManuallyOper).Select(spell => spell.LocalName);
        foreach (var (key, arguments) in new (string, object[])[]
        {
            (LanguageKeysConst.ui_text_lost_with_spell, [spells.MaxBy(name => name.Length)!]),
            (LanguageKeysConst.ui_text_lost_to_small_blows, []),
            (LanguageKeysConst.ui_text_lost_to_hard_blows, []),
        })
        {
            game.Field.BattlePlayerCtrl.Downfall = fall = fall with { Advice = (key, arguments) };
            ShowDefeat(stage.Rounds, pay: 100);
            AssertAdvice(game.Run.BattleResultFailCtrl, key, arguments);
            game.Run.BattleResultFailCtrl.Hide();
        }

        void Pack(int[] items)
        {
            game.EmptyBoard(openCells: Others.Length);
            var cells = game.Board.backPackGeZiManager.Cells.Where(cell => cell.IsOpen).Select(cell => cell.geZiIndex).ToList();
            foreach (var (item, cell) in items.Zip(cells)) game.GiveItem(item, cell);
        }

        void ShowDefeat(int day, int pay)
        {
            game.Run.Course.StoreDay(day);
            game.Run.BattleResultFailCtrl.ShowRewards(false, day, stage.Rounds, day, pay, 2 * pay);
        }

        void AssertSupplyGives(Func<int, string> key, int day)
        {
            game.Run.Course.StoreDay(day);
            game.ShowEvents(BattleRoundEventType.SupplyBoxDrop).WaitUntil(() => game.IsShown("BattleSupplyCtrl/Advice"));
            AssertStageAdvice(game.Run.BattleSupplyCtrl, key);
        }

        void AssertDefeatGives(Func<int, string> key, int day)
        {
            ShowDefeat(day, pay: 0);
            AssertStageAdvice(game.Run.BattleResultFailCtrl, key);
        }

        void AssertStageAdvice(RunSubPanel panel, Func<int, string> key)
        {
            AssertAdvice(panel, key(Stage));
            foreach (var other in BackpackStageConfTable.Instance.Dict.Keys.Except([Stage]))
            {
                var (words, arguments) = Told(panel, key(other));
                game.Find<Label>($"{panel.Name}/Advice").GetComponent<LocalizationText>()!.SetLanguageKey(words, arguments);
                AssertAdvice(panel, key(other));
            }
            panel.Hide();
        }

        void AssertAdvice(RunSubPanel panel, string key, params object?[] arguments)
        {
            var label = game.Step(2).Find<Label>($"{panel.Name}/Advice");
            var (words, all) = Told(panel, key, arguments);
            Assert.Equal(LanguageTextManager.GetText(words, all), label.Text);
            Assert.True(label.Block.FontSize == label.FontSize, $"Too long for {panel.Name}: {label.Text}");
        }

        (string Key, object?[] Arguments) Told(RunSubPanel panel, string key, params object?[] arguments) =>
            panel is PanelBattleResultFailCtrl
                ? (fall.Key, [.. fall.Arguments, LanguageTextManager.GetText(key, arguments)])
                : panel is PanelBattleSupplyCtrl && key.Contains("boss", StringComparison.Ordinal)
                ? (LanguageKeysConst.ui_text_boss_strikes, [LanguageTextManager.GetText(key), .. forecast])
                : (key, arguments);
    }

    [Theory]
    [InlineData(false, "Old Tusker took 190 life.")]
    [InlineData(true, "Fire took 200 life.")]
    public void The_defeat_tells_what_took_most_of_the_heros_last_life(bool burns, string story)
    {
        using var game = HeadlessGame.AtHome(_ => LanguageSetting.SetLanguageLocale(LanguageTextManager.LOCALE_EN)).StartRun(Stage);
        game.Tap("ButtonBattle").WaitUntil(game.Field.IsWorking).Field.BattlePlayerCtrl.UsedRevival = true;
        var (hero, tusker) = (game.Hero, game.Field.MonsterManagersCtrl.GenerateOneMonster(2054, false, 0, 0)!);
        hero.GetUnitData().SetAttrVal(BattleAttr.BattleAttrHp, 200);
        if (burns) hero.GetUnitData().SetAttrVal(BattleAttr.BattleAttrBurning, 999);
        else hero.OnDamage(tusker, 190, crit: false, reflectable: false);
        if (!burns) hero.OnDamage(game.Field.Units.First(unit => unit != hero && unit != tusker), 17, crit: false, reflectable: false);
        game.WaitUntil(() => game.IsShown("BattleResultFailCtrl/Advice"));
        Assert.StartsWith(story + "\n", game.Step(2).TextOf("BattleResultFailCtrl/Advice"));
    }
}
