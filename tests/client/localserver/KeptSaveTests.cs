using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Nodes;
using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

/// <summary>Players have saves of every version that was handed out. The files stay as they are.</summary>
public sealed class KeptSaveTests() : GameTest(HeadlessGame.AtHome())
{
    [Theory]
    [InlineData("1.0.0", 908 + 108, 88, 60, 7, 13)]
    [InlineData("1.1.0", 100 + 630, 17, 36, 6, 17)]
    public void A_save_brings_back_all_that_the_player_had_and_pays_the_run_that_was_broken_off(
        string version, int coins, int diamonds, int soulStones, int cards, int lessons)
    {
        MockDb.EraseAndStopSaving();
        Store($"save-{version}.json");
        Game.Restart().WaitUntilHome();

        var (player, progress) = (MockDb.GetPlayersBean(), MockDb.getPlayerBackpackData());
        Assert.Equal((coins, diamonds, soulStones), (Purse.CountOf(ItemConf.Coin), Purse.Diamonds, Purse.CountOf(ItemConf.SoulStone)));
        Assert.Equal(
            (2, cards, lessons),
            (progress.StageBeansDict.Count, player.AttrCardOwnDict.Count, player.TrainBattleAttrsLevelDict[(int)BattleAttrMaxHP]));
        Assert.Equal((LanguageTextManager.LOCALE_EN, false), (LanguageSetting.GetLanguageLocale(), PlayerClientSetting.IsMusicOn()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void What_was_bought_in_large_lessons_keeps_its_worth_once_and_for_all(int lessons)
    {
        // Life steal is a fifth of what it was then.
        Dictionary<BattleAttr, float> gains = new()
        {
            [BattleAttrPowerFactor] = .03f,
            [BattleAttrAtkSpeedFactor] = .03f,
            [BattleAttrCriticalChanceRate] = 2.5f,
            [BattleAttrCriticalDamage] = 7,
            [BattleAttrDistanceDamageFactor] = .03f,
            [BattleAttrKnockbackRate] = 2,
            [BattleAttrHPRegenFactor] = 6,
            [BattleAttrMaxHP] = 9,
            [BattleAttrDefense] = 1,
            [BattleAttrLifestealPercentageFactor] = .1f,
            [BattleAttrShieldGainFactor] = 6,
            [BattleAttrCoinGainFactor] = .03f,
            [BattleAttrCapsRate] = 4,
            [BattleAttrLuck] = 5,
            [BattleAttrNightIncome] = 1,
            [BattleAttrEarnsCapNightly] = 8,
            [BattleAttrBagExpansion] = 1,
        };
        MockDb.ChangePlayer(player =>
        {
            foreach (var attribute in gains.Keys) player.TrainBattleAttrsLevelDict[(int)attribute] = lessons;
        });

        for (var starts = 0; starts < 2; starts++)
        {
            Game.Restart().WaitUntilHome();
            Assert.All(gains, bought =>
            {
                var level = MockDb.GetPlayersBean().GetBattleAttrTrainLevel(bought.Key);
                var lesson = BattleAttrTrainConfTable.Instance.GetRecord((int)bought.Key, level)!.AttrAddDeltaVal;
                var surplus = PlayerAttrsUtil.CalculateBattleAttrTrainValue((int)bought.Key, level) - lessons * bought.Value;
                Assert.InRange(surplus, -.001f, lesson - .001f);
            });
        }
    }

    [Fact]
    public void What_was_bought_in_small_lessons_becomes_the_fewest_of_today_and_no_ladder_is_passed()
    {
        MockDb.ChangePlayer(player =>
        {
            player.setPlayerVariable("counts_small_lessons", 1);
            player.TrainBattleAttrsLevelDict[(int)BattleAttrLifestealPercentageFactor] = 8;
            player.TrainBattleAttrsLevelDict[(int)BattleAttrDefense] = 3;
            player.TrainBattleAttrsLevelDict[(int)BattleAttrMaxHP] = 7;
            player.TrainBattleAttrsLevelDict[(int)BattleAttrCriticalChanceRate] = 30;
        });
        Game.Restart().WaitUntilHome();
        Assert.Equal(
            [2, 2, 7, 20],
            new[] { BattleAttrLifestealPercentageFactor, BattleAttrDefense, BattleAttrMaxHP, BattleAttrCriticalChanceRate }
                .Select(MockDb.GetPlayersBean().GetBattleAttrTrainLevel));
    }

    // Without its second copy a document is read strictly: a field's name that the game no longer knows is logged as damage, which fails
    // the test.
    static void Store(string file, [CallerFilePath] string thisFile = "")
    {
        foreach (var (key, value) in JsonNode.Parse(File.ReadAllText(Path.Combine(Path.GetDirectoryName(thisFile)!, file)))!.AsObject())
        {
            if (value!.GetValueKind() == JsonValueKind.Number) Preferences.SetInt(key, value.GetValue<int>());
            else Preferences.SetString(key, value.ToString());
        }
    }
}
