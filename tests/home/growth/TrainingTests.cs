using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class TrainingTests : GrowthTest
{
    const string Power = "Train1";

    public TrainingTests()
    {
        UseOwnLevels();
        Tap("ButtonZuFu", 1);
    }

    List<string> Rows => [.. Game.FindAll<PanelHomeTrainingPropItemCtrl>().Select(row => row.TextAttrName.Text)];

    [Fact]
    public void A_level_is_paid_once_shows_in_the_profile_and_stays()
    {
        Assert.Equal(["Single damage", "0/3", "x1.00", "x1.25", "40"], Game.Texts(Power));
        Tap($"{Power}/ButtonUpgrade");
        Assert.Equal(["Single damage", "1/3", "x1.25", "x1.50", "45"], Game.Texts(Power));

        Tap("UIHomeTraining/ButtonProfile");
        Assert.Equal(["Single damage", "x1.25"], Game.Texts("AtkParentTransform")[..2]);
        Restart();
        UseOwnLevels();
        Assert.Equal((160, 1.25f), (Coins, InNextRun(BattleAttrPowerFactor)));
    }

    [Fact]
    public void Quick_taps_buy_level_after_level_until_the_price_jumps()
    {
        Grant(ItemConf.Coin, 1000);
        var prices = BattleAttrTrainConfTable.Instance.List.Where(row => row.TrainAttrId == (int)BattleAttrPowerFactor).ToList();
        (prices[1].TrainCoinPrice, prices[2].TrainCoinPrice) = (64, 103);
        for (var i = 0; i < 2; i++) DoubleTap($"{Power}/ButtonUpgrade", .1);
        Assert.Equal(2, Player.GetBattleAttrTrainLevel(BattleAttrPowerFactor));
        Tap($"{Power}/ButtonUpgrade");
        Assert.Equal(3, Player.GetBattleAttrTrainLevel(BattleAttrPowerFactor));
    }

    [Fact]
    public void A_row_of_level_0_counts_from_the_start_in_the_next_run_as_on_the_page()
    {
        BattleAttrTrainConfTable.Instance.Add(new BattleAttrTrainConf { TrainAttrId = (int)BattleAttrPowerFactor, AttrAddDeltaVal = .5f });
        Assert.Equal(1.5f, InNextRun(BattleAttrPowerFactor));
    }

    [Fact]
    public void Unlocks_open_the_rows_of_their_own_page_until_none_is_left()
    {
        Grant(ItemConf.Coin, 400);
        Tap("ButtonDefense", 1);
        Assert.Equal(["Max life", "Healing gain"], Rows);

        DoubleTap("ButtonUnlock", 1);
        Assert.Equal("Life steal", Assert.Single(Game.FindAll<PlayerProfileBattleAttrCtrl>()).TextName.Text);
        Assert.Equal(["Unlock life steal", "400"], Game.Find<PanelHomeTrainingUnlockPropsCtrl>().GetComponentsInChildren<Label>()
            .Select(label => label.Text).Where(text => text != ""));
        Tap("ButtonUnlock");
        Assert.Equal(["Max life", "Healing gain", "Shield gain", "Defence", "Life steal"], Rows);
        Assert.Equal((0, false), (Coins, Game.IsShown("ButtonUnlock")));

        Restart();
        Assert.Equal((0, 2), (Player.GetTrainBattleAttrGroupUnlockLevel(1), Player.GetTrainBattleAttrGroupUnlockLevel(2)));
    }

    [Fact]
    public void Without_the_coins_nothing_is_bought_and_the_button_knows_before_the_counter()
    {
        EmptyStore(ItemConf.Coin);
        Game.Step();
        Assert.True(UiUtil.IsImageGray(Game.Find<Button>($"{Power}/ButtonUpgrade").TargetImage));

        Tap($"{Power}/ButtonUpgrade");
        Assert.Equal("Not enough Coins", Hint);
        Tap("ButtonUnlock");
        Assert.Empty(Player.TrainBattleAttrsLevelDict.Concat(Player.TrainBattleAttrGroupUnlockLevelDict));
    }

    [Fact]
    public void The_last_level_takes_the_button_and_the_next_value_away()
    {
        Player.SetBattleAttrTrainLevel(BattleAttrPowerFactor, 2);
        Tap($"{Power}/ButtonUpgrade");
        Assert.Equal(["Single damage", "3/3", "x1.75", "Mastered"], Game.Texts(Power));
    }

    [Fact]
    public void Only_the_first_visit_is_greeted()
    {
        var greeting = Text(LanguageKeysConst.ui_text_panel_train_first_open_hint);
        Assert.Contains(greeting, Game.Texts());
        Restart();
        Tap("ButtonZuFu", 1);
        Assert.DoesNotContain(greeting, Game.Texts());
    }

    /// <summary>Three levels for each attribute, from 40 coins on, and unlocks from 200 on.</summary>
    static void UseOwnLevels()
    {
        foreach (var row in BattleAttrTrainConfTable.Instance.List) (row.TrainCoinPrice, row.AttrAddDeltaVal) = (35 + 5 * row.Level, .25f);
        BattleAttrTrainConfTable.Instance.ReplaceWith(BattleAttrTrainConfTable.Instance.List.Where(row => row.Level <= 3));
        foreach (var row in BattleAttrTrainUnlockConfTable.Instance.List) row.UnlockPrice = 200 * row.UnlockLevel;
    }
}
