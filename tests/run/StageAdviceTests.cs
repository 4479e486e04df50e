using System.Text.RegularExpressions;

namespace Pip.Tests;

/// <summary>What awaits the backpack is said with the supplies. After a defeat, what would help most comes first.</summary>
public sealed class StageAdviceTests : IDisposable
{
    const int Stage = 4;

    HeadlessGame? begun;

    static BackpackStageConf StageRow => BackpackDataService.GetCurrentStageConf();

    HeadlessGame Game => begun!;

    PanelBattleResultFailCtrl Defeat => Game.Run.BattleResultFailCtrl;

    public void Dispose() => begun?.Dispose();

    [Theory]
    [InlineData(LanguageTextManager.LOCALE_ZH_CN)]
    [InlineData(LanguageTextManager.LOCALE_EN)]
    public void The_advice_with_the_supplies_names_the_strongest_monster_and_in_time_tells_what_the_boss_does(string locale)
    {
        Begin(locale);
        ShowSupply(day: 1);
        AssertEachStages(LanguageKeysConst.StageAdvice, Game.Run.BattleSupplyCtrl, BewarePebblers);

        // He takes 100 of 400 life at a blow, leaves poison, feels six tenths of each hit, and dodges one in ten of so good a shot.
        var boss = HeroConfTable.Instance.Dict[StringUtils.ToInt32(StageRow.BossMonsterId)];
        (boss.InitAttackCooltime, boss.InitDefense) = (1.5f, 0);
        boss.InitPlayerAttrs = [new(BattleAttr.BattleAttrDamageReducePer, 40), new(BattleAttr.BattleAttrDodgePercentageRate, 30)];
        StageRow.BossDamage = 110;
        Game.Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrMaxHP, 400);
        Game.Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrDefense, 10);
        Game.Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrNormalExtraHitRate, 20);
        ShowSupply(day: StageRow.Rounds - 1);
        var poison = new Words(LanguageKeysConst.ui_text_boss_poisons, 5).Text;
        var shrug = new Words(LanguageKeysConst.ui_text_boss_shrugs_off, 46).Text;
        AssertEachStages(LanguageKeysConst.StageBossAdvice, Game.Run.BattleSupplyCtrl, key =>
            new Words(key).Text + new Words(LanguageKeysConst.ui_text_boss_strikes, 1.5f, 25).Text + poison + shrug);

        // Now only his poison hurts.
        Game.Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrDefense, 110);
        ShowSupply(day: StageRow.Rounds - 1);
        poison = new Words(LanguageKeysConst.ui_text_boss_poisons, 24).Text;
        AssertFits(new Words(LanguageKeysConst.StageBossAdvice(Stage)).Text + poison + shrug, Game.Run.BattleSupplyCtrl);
    }

    [Fact]
    public void A_slow_pack_is_less_to_be_feared()
    {
        Begin(LanguageTextManager.LOCALE_EN);
        HeroConfTable.Instance.Dict[2052].InitMoveSpeed /= 4;
        Assert.Equal("\nFrom day 2 on, beware of the Ironshell!", StrongestKind.WarningOf(StageRow));
    }

    [Fact]
    public void Where_no_boss_waits_the_last_supplies_come_with_the_advice_for_the_way()
    {
        Begin(LanguageTextManager.LOCALE_EN);
        StageRow.BossMonsterId = "";
        ShowSupply(day: StageRow.Rounds - 1);
        AssertFits(BewarePebblers(LanguageKeysConst.StageAdvice(Stage)), Game.Run.BattleSupplyCtrl);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(7)]
    public void A_boss_with_poison_or_fire_fells_who_isnt_healed_when_the_advice_says(int stage)
    {
        var game = begun = HeadlessGame.AtHome(_ => LanguageSetting.SetLanguageLocale(LanguageTextManager.LOCALE_EN));
        var row = BackpackStageConfTable.Instance.Dict[stage];
        (row.AddMonstersPerRound, row.TotalWaveBatchs, row.RoundSpecialMonsters, row.RoundEliteMonsters) = (0, 0, [], []);
        game.BeginBattle(new(stage, row.Rounds) { Attributes = [(BattleAttr.BattleAttrMaxHP, 800)] });
        var seconds = Regex.Match(new BossForecast(game.Run, row).Text, "lasts (.+) s").Groups[1].Value;

        game.Field.BattlePlayerCtrl.UsedRevival = true;
        var hero = game.Hero.GetUnitData();
        game.WaitUntil(() => hero.GetHp() < hero.GetHpMax());
        var firstBlow = Time.GameTime;
        Assert.False(game.FightOn());
        Assert.Equal(float.Parse(seconds), Time.GameTime - firstBlow, tolerance: 1);
    }

    [Theory]
    [InlineData(LanguageTextManager.LOCALE_ZH_CN)]
    [InlineData(LanguageTextManager.LOCALE_EN)]
    public void Who_fell_lacking_nothing_hears_what_felled_him_and_the_stages_advice(string locale)
    {
        Begin(locale);
        var fall = Fell();
        Purse.TryPay(ItemConf.Coin, (int)Purse.CountOf(ItemConf.Coin));
        ShowDefeat(StageRow.Rounds - 1, pay: 0);
        AssertEachStages(LanguageKeysConst.StageAdvice, Defeat, key => After(fall, new(key)).Text);
        ShowDefeat(StageRow.Rounds, pay: 0);
        AssertEachStages(LanguageKeysConst.StageBossAdvice, Defeat, key => After(fall, new(key)).Text);
    }

    [Theory]
    [InlineData(LanguageTextManager.LOCALE_ZH_CN)]
    [InlineData(LanguageTextManager.LOCALE_EN)]
    public void Who_fell_hears_what_would_have_helped_or_else_to_train(string locale)
    {
        Begin(locale);
        var fall = Fell();
        AssertDefeatTells(After(fall, new(LanguageKeysConst.ui_text_lost_to_train)));
        var spell = SkillDraw.RowsOf(BattleSkillCategory.ManuallyOper).Select(skill => skill.LocalName).MaxBy(name => name.Length);
        foreach (var advice in new Words[]
        {
            new(LanguageKeysConst.ui_text_lost_with_little_life, 1999, 9999), new(LanguageKeysConst.ui_text_lost_with_spell, spell),
            new(LanguageKeysConst.ui_text_lost_with_notes, 999), new(LanguageKeysConst.ui_text_lost_with_room, 20),
            new(LanguageKeysConst.ui_text_lost_to_boss, 99), new(LanguageKeysConst.ui_text_lost_to_boss_of_many_lives),
            new(LanguageKeysConst.ui_text_lost_to_many_blows), new(LanguageKeysConst.ui_text_lost_with_twins),
        })
        {
            Game.Field.BattlePlayerCtrl.Downfall = fall with { Advice = (advice.Key, advice.Arguments) };
            AssertDefeatTells(After(fall, advice));
        }
    }

    [Theory]
    [InlineData(10, 200, false, "Old Tusker took 190 life.\n8 cells of your pack were empty. Fill them next time!")]
    [InlineData(10, 200, true, "Fire took 200 life.\n8 cells of your pack were empty. Fill them next time!")]
    [InlineData(4, 60, false, "Old Tusker took 50 life.\nYou took the first blow with 60 of 200 life. Heal up first!")]
    public void The_defeat_tells_what_took_most_of_the_heros_life_and_what_he_lacked(int cells, int lifeAtFirst, bool burns, string story)
    {
        var game = Begin(LanguageTextManager.LOCALE_EN);
        game.Board.backPackGeZiManager.SetOpenGeZiCount(cells);
        game.Tap("ButtonBattle").WaitUntil(game.Field.IsWorking).Field.BattlePlayerCtrl.UsedRevival = true;
        var (hero, tusker) = (game.Hero, game.Field.MonsterManagersCtrl.GenerateOneMonster(2054, false, 0, 0)!);
        hero.GetUnitData().SetAttrVal(BattleAttr.BattleAttrHp, lifeAtFirst);
        if (burns) hero.GetUnitData().SetAttrVal(BattleAttr.BattleAttrBurning, 999);
        else hero.OnDamage(tusker, lifeAtFirst - 10, crit: false, reflectable: false);
        if (!burns) hero.OnDamage(game.Field.Units.First(unit => unit != hero && unit != tusker), 17, crit: false, reflectable: false);
        game.WaitUntil(() => game.IsShown("BattleResultFailCtrl/Advice"));
        Assert.Equal(story, game.Step(2).TextOf("BattleResultFailCtrl/Advice"));
    }

    [Fact]
    public void A_last_stand_tells_what_was_left_of_the_boss_of_notes_and_spells_and_of_what_matched()
    {
        const int ShortSword = 101;
        var game = Begin(LanguageTextManager.LOCALE_EN);
        game.GiveItem(ShortSword, cell: 8);
        game.Tap("ButtonBattle").WaitUntil(game.Field.IsWorking);
        var boss = game.Field.MonsterManagersCtrl.GenerateOneMonster(2102, true, 0, 0)!.GetUnitData();
        boss.SetAttrVal(BattleAttr.BattleAttrHp, boss.GetHpMax() / 4);
        game.Run.Money.Add(94 - CurrentRun.Instance.Notes);
        foreach (var gustAndFrost in new[] { 60009, 60001 }) PanelOperSkillCtrl.Instance.LoadSkill(gustAndFrost, initCdReady: true);
        var hero = game.Hero.GetUnitData();
        var stand = new LastStand(hero.GetHpMax()) { UnusedSpell = "Frost", Notes = 94, Cells = (10, 6, 4), LivesOfBoss = .25f };
        Assert.Equal(stand, LastStand.Of(hero));

        // The first lesson costs 15.
        Purse.Give(ItemConf.Coin, 20 * 15 - Purse.CountOf(ItemConf.Coin), LogAction.BagEvent, "test");
        Assert.Equal(stand with { HasIdleCoins = true }, LastStand.Of(hero));
    }

    static string BewarePebblers(string advice)
    {
        var pebbler = new Words(LanguageKeysConst.HeroName(2052)).Text;
        return new Words(advice).Text + new Words(LanguageKeysConst.ui_text_stage_beware, 7, pebbler).Text;
    }

    /// <summary>What felled him comes before the advice.</summary>
    static Words After(Downfall fall, Words advice) => new(fall.Key, [.. fall.Arguments, advice.Text]);

    HeadlessGame Begin(string locale) =>
        begun = HeadlessGame.AtHome(_ => LanguageSetting.SetLanguageLocale(locale)).StartRun(Stage);

    /// <summary>The hero has fallen to the monster with the longest name.</summary>
    Downfall Fell()
    {
        var names = HeroConfTable.Instance.List.Select(row => new Words(LanguageKeysConst.HeroName(row.Code)).Text);
        Game.Hero.MarkAsDeath();
        return Game.Field.BattlePlayerCtrl.Downfall = new(LanguageKeysConst.ui_text_felled_by_blow, names.MaxBy(name => name.Length), 9999);
    }

    void ShowSupply(int day)
    {
        Game.Run.Course.StoreDay(day);
        Game.ShowEvents(BattleRoundEventType.SupplyBoxDrop).WaitUntil(() => Game.IsShown("BattleSupplyCtrl/Advice"));
    }

    void ShowDefeat(int day, int pay)
    {
        Game.Run.Course.StoreDay(day);
        Defeat.ShowRewards(false, day, StageRow.Rounds, day, pay, 2 * pay);
    }

    void AssertDefeatTells(Words expected)
    {
        ShowDefeat(StageRow.Rounds, pay: 100);
        AssertFits(expected.Text, Defeat);
        Defeat.Hide();
    }

    /// <summary>The panel shows this stage's advice, and has room for that of every other.</summary>
    void AssertEachStages(Func<int, string> advice, RunSubPanel panel, Func<string, string> textFor)
    {
        AssertFits(textFor(advice(Stage)), panel);
        foreach (var other in BackpackStageConfTable.Instance.Dict.Keys.Except([Stage]))
        {
            var text = textFor(advice(other));
            Game.Find<Label>($"{panel.Name}/Advice").Text = text;
            AssertFits(text, panel);
        }
        panel.Hide();
    }

    void AssertFits(string expected, RunSubPanel panel)
    {
        var label = Game.Step(2).Find<Label>($"{panel.Name}/Advice");
        Assert.Equal(expected, label.Text);
        Assert.True(label.Block.FontSize == label.FontSize && !HidesCards(label), $"Too long for {panel.Name}: {label.Text}");
    }

    bool HidesCards(Label label) =>
        label.Transform.Parent is { } sheet && Game.Run.BattleSupplyCtrl.supplyParentTransform is var cards && sheet.Parent == cards.Parent
        && sheet.TransformPoint(new(sheet.Rect.Min, 0)).Y < cards.TransformPoint(new(cards.Rect.Max, 0)).Y;

    sealed record Words(string Key, params object?[] Arguments)
    {
        public string Text => LanguageTextManager.GetText(Key, Arguments)!;
    }
}
