namespace Pip.Tests;

/// <summary>What a stage asks of the backpack is said with the supplies, and again after a defeat.</summary>
public sealed class StageAdviceTests
{
    const int Stage = 4;

    [Theory]
    [InlineData(LanguageTextManager.LOCALE_ZH_CN)]
    [InlineData(LanguageTextManager.LOCALE_EN)]
    public void The_advice_turns_to_the_boss_in_time_and_each_stage_s_fits_its_place(string locale)
    {
        using var game = HeadlessGame.AtHome(_ => LanguageSetting.SetLanguageLocale(locale)).StartRun(Stage);
        var days = BackpackDataService.GetCurrentStageConf().Rounds;
        AssertSupplyGives(LanguageKeysConst.StageAdvice, day: 1);
        AssertSupplyGives(LanguageKeysConst.StageBossAdvice, day: days - 1);
        AssertDefeatGives(LanguageKeysConst.StageAdvice, day: days - 1);
        AssertDefeatGives(LanguageKeysConst.StageBossAdvice, day: days);

        void AssertSupplyGives(Func<int, string> key, int day)
        {
            game.Run.SaveRoundInfo(day);
            game.ShowEvents(BattleRoundEventType.SupplyBoxDrop).WaitUntil(() => game.IsShown("BattleSupplyCtrl/Advice"));
            AssertAdvice(game.Run.BattleSupplyCtrl, key);
        }

        void AssertDefeatGives(Func<int, string> key, int day)
        {
            game.Run.SaveRoundInfo(day);
            game.Run.BattleResultFailCtrl.ShowRewards(false, day, days, day, 100, 200);
            AssertAdvice(game.Run.BattleResultFailCtrl, key);
        }

        void AssertAdvice(RunSubPanel panel, Func<int, string> key)
        {
            var label = game.Step(2).Find<Label>($"{panel.Name}/Advice");
            Assert.Equal(LanguageTextManager.GetText(key(Stage)), label.Text);
            foreach (var stage in BackpackStageConfTable.Instance.Dict.Keys)
            {
                label.GetComponent<LocalizationText>()!.SetLanguageKey(key(stage));
                game.Step();
                Assert.True(label.Block.FontSize == label.FontSize, $"Too long for {panel.Name}: {label.Text}");
            }
            panel.Hide();
        }
    }
}
