using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed partial class UIBackPackBattleRoundHomeTests
{
    [Fact]
    public void A_run_that_was_left_open_goes_on_from_its_hint_without_the_start_button()
    {
        Game.SkipGuide().TameMonsters();
        var run = MockBackpackService.backpackService.doStartNewBattle(BackpackBattleModeConf.PVEStory, false, "1");
        CurrentRun.Instance.Take(new ProtoBackpackDataRes { BackpackData = MockBackpackService.toProtoBackpackData(run) });
        Game.Load<SceneObject>("sidepanels/OpenRunHint")!.CopyTo(Home.Transform, "OpenRunHint");
        Game.Step(2).Tap("OpenRunHint/ButtonContinue").WaitFor<UIBackPackBattleRoundHome>();
        new RunPlayer(Game).PlayUntilDay(2);
    }
}
