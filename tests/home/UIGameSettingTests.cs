namespace Pip.Tests;

public sealed class UIGameSettingTests : IDisposable
{
    readonly HeadlessGame game = HeadlessGame.AtHome();

    static AudioSource Music => GameSoundManager.Instance.AudioSourceMusic!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("MusicOnOffCtrl", false, true, true)]
    [InlineData("VFXOnOffCtrl", true, false, true)]
    [InlineData("ShakeOnOffCtrl", true, true, false)]
    public void A_switch_acts_at_once_and_is_still_off_at_the_next_start(string name, bool music, bool sounds, bool shake)
    {
        Open().Tap(name);
        var switches = (PlayerClientSetting.IsMusicOn(), PlayerClientSetting.IsSFXOn(), PlayerClientSetting.IsShakeOn());
        Assert.Equal((music, sounds, shake), switches);

        game.Step(5).Restart().WaitUntilHome();
        var server = new StandInServer();
        Open();

        Assert.Equal([game.Find($"{name}/Off")], game.FindAll("UIGameSetting/Off"));
        Assert.DoesNotContain(server.Requests, request => request is ProtoSetPlayerSettingDataRecordReq);
    }

    [Fact]
    public void The_music_follows_its_switch_also_in_a_game_that_started_silent()
    {
        Open().WaitUntil(() => Music.IsPlaying);
        game.Tap("MusicOnOffCtrl");
        Assert.False(Music.IsPlaying);
        game.Tap("MusicOnOffCtrl");
        Assert.True(Music.IsPlaying);

        game.Tap("MusicOnOffCtrl").Step(5).Restart().WaitUntilHome();
        Open().Advance(1);
        Assert.False(Music.IsPlaying);
        game.Tap("MusicOnOffCtrl").WaitUntil(() => Music.IsPlaying, seconds: 1);
    }

    [Fact]
    public void A_new_language_reaches_the_open_window_and_the_home_screen_without_a_restart()
    {
        Open();
        Assert.Contains("音乐", game.Texts("UIGameSetting"));

        ChooseLanguage(2);
        Assert.Equal(["English", "Language", "Music", "Screen shake", "Settings", "Sounds"], game.Texts("UIGameSetting").Order());
        Assert.Equal("1.Windmill Meadow", game.TextOf("TextStageName"));
        Assert.True(game.CanTap("UIGameSetting/ButtonClose"));

        game.Restart().WaitUntilHome();
        Assert.Equal("English", Open().TextOf("DropdownLanguageSelect"));
        ChooseLanguage(1);
        Assert.Equal(("zh_tw", "繁體中文"), (LanguageSetting.GetLanguageLocale(), game.TextOf("DropdownLanguageSelect")));
        Assert.Contains("音乐", game.Texts("UIGameSetting"));
    }

    [Fact]
    public void Opening_the_window_or_choosing_the_language_in_use_reloads_nothing()
    {
        LanguageSetting.SetLanguageLocale("en");
        var home = game.Find<UIGameHome>();
        Open();
        ChooseLanguage(2);

        Assert.Same(home, game.Find<UIGameHome>());
    }

    [Fact]
    public void The_window_may_close_while_the_language_changes()
    {
        Open().Tap("DropdownLanguageSelect").Tap("Option2");
        UIManager.CloseUI<UIGameSetting>();
        game.Advance(3);

        Assert.Equal("1.Windmill Meadow", game.TextOf("TextStageName"));
        Assert.True(game.CanTap("UIGameHome/ButtonSetting"));
    }

    [Theory]
    [InlineData("", false, 0)]
    [InlineData("none", false, 0)]
    [InlineData("https://example.com/privacy", true, 1)]
    [InlineData("file:///bin/sh", true, 0)]
    public void The_privacy_button_needs_an_address_and_opens_only_a_web_page(string address, bool isShown, int pagesOpened)
    {
        const string Name = GameChannelPropertyConf.PrivacyUrl;
        AppProperty.AddProperties(new Dictionary<string, PropertyObject> { [Name] = new(Name, address) });
        Open();

        Assert.Equal(isShown, game.IsShown("ButtonPrivacy"));
        if (isShown) game.Tap("ButtonPrivacy");
        Assert.Equal(pagesOpened, Platform.Current.OpenedUrls.Count);
    }

    HeadlessGame Open()
    {
        game.Advance(.5).Tap("UIGameHome/ButtonSetting").WaitFor<UIGameSetting>();
        return game;
    }

    void ChooseLanguage(int index) => game.Tap("DropdownLanguageSelect").Tap($"Option{index}").Advance(3);
}
