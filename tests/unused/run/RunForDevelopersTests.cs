namespace Pip.Tests;

public sealed class RunForDevelopersTests() : RunTest(AppSetting.DeveloperArgument)
{
    [Fact]
    public void The_operations_fill_purse_box_and_backpack_and_pass_a_day()
    {
        WithoutAdvertOffers();
        Game.StartRun();
        Assert.True(Game.IsShown("TextFps"));
        Run.TestAddCoin();
        Run.TestGotCoin();
        Run.DoForgeAction();
        Run.TestGenToStorageSpace();
        Assert.Equal((40, 4), (CurrentRun.Instance.Notes, Game.SettleBoard().BoxItems.Count));

        Run.TestAutoEquipInitItems();
        Run.TestAddSelectedSkill();
        Assert.Equal(9, Game.Advance(1).Board.Items.Count());
        Assert.NotEmpty(Run.Skills.Codes);

        Run.TestOnRoundEnterAfterBattle();
        Assert.Equal(2, Run.GetCurrentRound());
    }

    [Fact]
    public void The_openings_with_fixed_skills_can_be_played_through()
    {
        var player = new RunPlayer(Game.StartRun());
        foreach (var skill in SkillConfTable.Instance.List) skill.GetBattleExp = 0;
        (Action Open, int Skills)[] openings =
        [
            (Run.ShowSkillSelectPanelTest, 1), (Run.SkillSelectCtrlMeet.TestShowUIChooseSkillByMeet, 1),
            (Run.SkillSelectCtrlZhuJue.TestShowUIChooseSkillByZhuJue, 2), (Run.SkillSelectCtrlChest.TestShowUIGetSkillsByChest, 2),
            (Run.ChestFindTreasureCtrl.Test, 2), (Run.ChestFindTreasureCtrl.Test2, 1),
        ];
        foreach (var (open, skills) in openings)
        {
            Run.Skills.Codes.Clear();
            Run.Course.ShowBetweenEvents(open);
            player.PlayUntil(run => run.Phase == RunPhase.Arranging);
            Assert.Equal(skills, Run.Skills.Codes.Count);
        }
    }
}
