namespace Pip.Tests;

public sealed class FirstStartTests
{
    static Platform DevelopersDevice(string folder) => new(folder) { Arguments = [AppSetting.DeveloperArgument] };

    [Fact]
    public void A_new_player_gets_home_and_finds_everything_again_the_next_day()
    {
        using var game = HeadlessGame.Launch(platform: DevelopersDevice);
        game.WaitFor<UIGameEnter>();
        game.WaitUntilHome().Advance(1);
        Assert.Equal(("1.风车草地", "200"), (game.TextOf("TextStageName"), game.TextOf("TextCoin")));
        Assert.True(GameSoundManager.Instance.AudioSourceMusic!.IsPlaying);

        game.Tap("ButtonGmTool").WaitFor<UIGmTool>();
        game.Advance(1).Tap("ButtonAddCoin").Type("InputFieldStageId", "2").Tap("ButtonSetStageId").Tap("UIGmTool/ButtonClose").Advance(3);
        if (game.IsShown<UINewFunctionOpenHint>()) game.Tap("ButtonGot").Advance(1);
        game.Tap("TopButtonsRect/ButtonSetting").WaitFor<UIGameSetting>();
        game.Advance(1).Tap("MusicOnOffCtrl").Tap("DropdownLanguageSelect").Step();
        game.Tap(game.FindAll("DropdownLanguageSelect/OptionText")[^1]).Advance(3);

        game.Restart(later: TimeSpan.FromDays(1)).WaitUntilHome().Advance(1);
        Assert.Equal(("2.Apple Orchard", "10200"), (game.TextOf("TextStageName"), game.TextOf("TextCoin")));
        Assert.False(GameSoundManager.Instance.AudioSourceMusic!.IsPlaying);
        Assert.DoesNotContain(game.Log.Entries, entry => entry.Type != LogType.Log);
    }

    [Fact]
    public void Quitting_in_any_frame_of_the_first_start_neither_loses_nor_doubles_the_first_gifts()
    {
        for (var (frames, wasHome) = (0, false); !wasHome; frames++)
        {
            using var game = HeadlessGame.Launch();
            wasHome = game.Step(frames).IsShown<UIGameHome>() && !game.IsShown<UIGameEnter>();
            game.Restart().WaitUntilHome().Advance(1);
            Assert.Equal(("200", "50", "60"), (game.TextOf("TextCoin"), game.TextOf("TextDiamond"), game.TextOf("TextTiLi")));
            Assert.DoesNotContain(game.Log.Entries, entry => entry.Type != LogType.Log);
        }
    }
}
