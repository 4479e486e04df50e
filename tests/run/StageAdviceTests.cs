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
        AssertSupplyGives(LanguageKeysConst.StageAdvice, day: 1);
        AssertSupplyGives(LanguageKeysConst.StageBossAdvice, day: stage.Rounds - 1);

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
            AssertAdvice(game.Run.BattleResultFailCtrl, LanguageTextManager.GetText(key, arguments));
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
            AssertAdvice(panel, LanguageTextManager.GetText(key(Stage)));
            foreach (var other in BackpackStageConfTable.Instance.Dict.Keys)
            {
                var label = game.Find<Label>($"{panel.Name}/Advice");
                label.GetComponent<LocalizationText>()!.SetLanguageKey(key(other));
                AssertAdvice(panel, LanguageTextManager.GetText(key(other)));
            }
            panel.Hide();
        }

        void AssertAdvice(RunSubPanel panel, string? text)
        {
            var label = game.Step(2).Find<Label>($"{panel.Name}/Advice");
            Assert.Equal(text, label.Text);
            Assert.True(label.Block.FontSize == label.FontSize, $"Too long for {panel.Name}: {label.Text}");
        }
    }
}
