namespace Pip.Tests;

public sealed class HomeForDevelopersTests() : HomeScreenTest(AppSetting.DeveloperArgument)
{
    [Fact]
    public void A_stage_set_in_the_developer_tool_is_shown_and_what_it_opens_is_announced()
    {
        Game.Tap("ButtonGmTool").WaitFor<UIGmTool>();
        Game.Advance(1.5).Type("InputFieldStageId", "2").Tap("ButtonSetStageId");
        Assert.Equal("2.Apple Orchard", Game.TextOf("TextStageName"));
        Assert.True(Game.IsShown("ButtonShopItemMagicMeteor"));

        Game.Tap("UIGmTool/ButtonClose").WaitFor<UINewFunctionOpenHint>();
        Assert.Contains(Game.TextOf("TextFunctionName"), (string[])["Fast battles", "Cards"]);
    }

    [Fact]
    public void The_operations_write_the_local_store()
    {
        Home.TestAddCoin();
        Home.TestSetMainStageLevel();
        Game.Step(5).Restart().WaitUntilHome();

        Assert.Equal((100_200, 2), (ItemDataService.Instance.GetItemCount(ItemConf.Coin), PlayerDataService.GetCurrentMainStageLevel()));
    }

    [Fact]
    public void The_notification_layer_shows_its_samples_and_grants_goods()
    {
        var layer = UISystemNotify.Instance!;
        layer.testFlyCount = 3;
        layer.TestFlyIcon();
        Assert.Equal(3, Game.FindAll<AnimationUIFlyIconEffectCtrl>().Count);

        layer.TestPaoMaDeng();
        layer.PopHintMsgManagerCtrl.TestShowHintShort();
        layer.PopHintMsgManagerCtrl.TestShowHintLong();
        Assert.Equal("A short hint", Game.TextOf("HintTextTemplateGo/TextHintInfo"));

        layer.TestAddCoin();
        layer.TestItemSubEffect();
        Assert.Equal("1200", Game.Advance(3).TextOf("TextCoin"));
    }
}
