namespace Pip.Tests;

public sealed partial class WarMonsterManagersCtrlTests
{
    [Fact]
    public void An_own_row_goes_out_to_meet_the_monsters_and_its_fallen_are_no_kills()
    {
        Generator.DoSendOneRowArmyForOurself(Brawler, 1, halfCounter: 1);
        BeginDay(1, day => day.mainMonsterId = Brawler);
        Kill(Scene.Units[0]);
        Game.WaitUntil(() => !Scene.IsWorking(), seconds: 30);
        Assert.Equal((100, "1/1"), (Life(Hero), Game.TextOf("TextSliderInfo")));
    }
}
