namespace Pip.Tests;

public sealed class UITestFightStageZhenRongTests : HomeScreenTest
{
    [Fact]
    public void An_id_that_is_a_path_is_refused_and_a_fight_that_comes_back_is_replayed()
    {
        UIManager.OpenUIAsync<UITestFightStageZhenRong>();
        var panel = Game.Advance(.5).Find<UITestFightStageZhenRong>();
        panel.zhengRongB.Text = "../save";
        Game.Tap("UITestFightStageZhenRong/ButtonBattle").Advance(.2);
        Assert.Contains(Text(LanguageKeysConst.ui_text_lineup_bad_id), Game.Texts());

        panel.ProtoTestBackpackFightCaseRes(new() { Result = SampleFight.Push().Result });
        Game.WaitFor<UIBackPackFightScene>();
        Assert.False(Game.IsShown<UITestFightStageZhenRong>());
    }
}
