using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class UIPlayerProfileTests
{
    [Fact]
    public void Twenty_attributes_stand_in_three_groups_each_with_its_own_picture()
    {
        using var game = HeadlessGame.AtHome(_ => LanguageSetting.SetLanguageLocale("en"));
        game.Advance(.5).Tap("ButtonProfile").WaitFor<UIPlayerProfile>();

        var pictures = game.FindAll<PlayerProfileBattleAttrCtrl>().Select(row => row.Icon.Sprite);
        int[] codes = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 18, 16, 19, 17, 20];
        Assert.Equal(codes.Select(code => $"{code}"), pictures.Select(picture => Path.GetFileNameWithoutExtension(picture!.Name)));
        Assert.Equal(["Single damage", "x1.00"], game.Texts("AtkParentTransform")[..2]);
        var life = HeroConfTable.Instance.Dict[1001].InitHp;
        Assert.Equal(["Healing gain", "0.0%", "Max life", $"{life}"], game.Texts("DefenseParentTransform")[..4]);
        Assert.Equal(["Note gain", "x1.00"], game.Texts("UtilParentTransform")[..2]);
    }

    [Fact]
    public void Training_and_placed_cards_show_in_the_values()
    {
        using var game = HeadlessGame.AtHome();
        foreach (var row in BattleAttrTrainConfTable.Instance.List) row.AttrAddDeltaVal = .25f;
        foreach (var row in BattleAttrCardLevelConfTable.Instance.List) row.AttrValOfThisLevel = .1f;
        MockDb.ChangePlayer(player =>
        {
            player.SetBattleAttrTrainLevel(BattleAttrPowerFactor, 2);
            player.AddAttrCardOwnNum(BattleAttrPowerFactor, 1);
            player.SetAttrCardUseSlot(BattleAttrPowerFactor, 0);
        });
        game.Advance(.5).Tap("ButtonProfile").WaitFor<UIPlayerProfile>();

        Assert.Equal("x1.60", game.TextOf("AtkParentTransform/TextVal"));
    }
}
