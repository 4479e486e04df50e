using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class TrainingTests : GrowthTest
{
    const string Power = "Train1";

    public TrainingTests() => Tap("ButtonZuFu", 1);

    List<string> Rows => [.. Game.FindAll<PanelHomeTrainingPropItemCtrl>().Select(row => row.TextAttrName.Text)];

    [Fact]
    public void A_level_is_paid_once_shows_in_the_profile_and_stays()
    {
        Assert.Equal(["Power", "0/55", "x1.00", "x1.04", "40"], Game.Texts(Power));
        DoubleTap($"{Power}/ButtonUpgrade");
        Assert.Equal(["Power", "1/55", "x1.04", "x1.09", "45"], Game.Texts(Power));

        Tap("UIHomeTraining/ButtonProfile");
        Assert.Equal(["Power", "x1.04"], Game.Texts("AtkParentTransform")[..2]);
        Restart();
        Assert.Equal((160, 1.04f), (Coins, InNextRun(BattleAttrPowerFactor)));
    }

    [Fact]
    public void Unlocks_open_the_rows_of_their_own_page_until_none_is_left()
    {
        Grant(ItemConf.Coin, 400);
        Tap("ButtonDefense", 1);
        Assert.Equal(["Max life", "Healing"], Rows);

        DoubleTap("ButtonUnlock", 1);
        Assert.Equal("Life steal", Assert.Single(Game.FindAll<PlayerProfileBattleAttrCtrl>()).TextName.Text);
        Assert.Equal(["Unlock life steal", "400"], Game.Find<PanelHomeTrainingUnlockPropsCtrl>().GetComponentsInChildren<Label>()
            .Select(label => label.Text).Where(text => text != ""));
        Tap("ButtonUnlock");
        Assert.Equal(["Max life", "Healing", "Shield gain", "Defence", "Life steal"], Rows);
        Assert.Equal((0, false), (Coins, Game.IsShown("ButtonUnlock")));

        Restart();
        Assert.Equal((0, 2), (Player.GetTrainBattleAttrGroupUnlockLevel(1), Player.GetTrainBattleAttrGroupUnlockLevel(2)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_the_coins_nothing_is_bought_whether_or_not_the_screen_knows(bool knows)
    {
        if (knows) Spend(ItemConf.Coin, 161);
        else LoseUnnoticed(ItemConf.Coin);
        Game.Advance(.5);
        Assert.Equal(knows, UiUtil.IsImageGray(Game.Find<Button>($"{Power}/ButtonUpgrade").TargetImage));

        Tap($"{Power}/ButtonUpgrade");
        Assert.Equal(TooPoor, Hint);
        Tap("ButtonUnlock");
        Assert.Empty(Player.TrainBattleAttrsLevelDict.Concat(Player.TrainBattleAttrGroupUnlockLevelDict));
    }

    [Fact]
    public void The_last_level_takes_the_button_and_the_next_value_away()
    {
        Player.SetBattleAttrTrainLevel(BattleAttrPowerFactor, 54);
        Grant(ItemConf.Coin, 1000);
        Tap($"{Power}/ButtonUpgrade");
        Assert.Equal(["Power", "55/55", "x270.91", "Mastered"], Game.Texts(Power));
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
}
