using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tests;

public sealed class PanelBigTurnTableCtrlTests : RunPanelTest
{
    [Fact]
    public void The_reels_give_what_they_show_once_however_often_they_are_started()
    {
        Show(BigTurnTable).Tap("ButtonStart").Advance(.5).Tap("ButtonStart").Advance(Entrance);
        List<int> shown = [.. Game.FindAll<PlayerProfileSkillIconCtrl>()
            .Where(icon => icon.Transform.Parent!.Name == "Content" && Math.Abs(icon.Transform.AnchoredPosition.Y) < 1)
            .Select(icon => icon.GetSkillConf()!.Code)];
        Game.Tap("LuckyResultHintCtrl/ButtonClose");
        Assert.Equal(shown, Skills[^3..]);
    }

    [Theory]
    [InlineData(new[] { "80004" }, false, "Jackpot", 80004)]
    [InlineData(new string[0], true, "Punished", 91002)]
    public void Three_alike_bring_the_big_prize_first_even_when_they_punish(string[] rewards, bool punishes, string title, int code)
    {
        BattleEventBigTurnTableSkillConfTable.Instance.ReplaceWith(new BattleEventBigTurnTableSkillConf
        {
            PhaseId = 7,
            NormalRewardSkills = rewards,
            RandomPunishSkills = ["91002"],
            RandomBigRewardSkills = ["81001"],
        });
        Run.BigTurnTableCtrl.Show(punishes);
        Game.Advance(1).Tap("ButtonStart").Advance(3);
        Assert.True(Game.IsShown(title));
        Game.Tap("LuckyResultHintCtrl/ButtonClose");
        Assert.Equal([81001, code, code, code], Skills);
    }

    [Fact]
    public void The_machine_can_be_left_before_it_spins_and_not_without_its_prizes()
    {
        Show(BigTurnTable).Tap("ButtonStart").Advance(.5);
        Assert.False(Game.IsShown("BigTurnTableCtrl/ButtonClose"));
        Game.WaitFor<PanelLuckyResultHintCtrl>();
        Run.LuckyResultHintCtrl.Hide();

        Show(BigTurnTable).Tap("BigTurnTableCtrl/ButtonClose").Advance(3);
        Assert.Empty(Skills);
        AssertNightIsOver();
    }
}
