namespace Pip.Tests;

public sealed class GameSoundManagerTests : ServicesTest
{
    const int LoadFrames = 10;

    readonly Switches switches = new();

    public GameSoundManagerTests()
    {
        GameSoundManager.Settings = switches;
        SupplySounds("home", "fight", "click", "hit");
    }

    static GameSoundManager Sound => GameSoundManager.Instance;

    [Fact]
    public void Music_loops_and_follows_the_players_switch()
    {
        Sound.PlayMusic("home");
        Assert.Equal(["AudioSourceMusic home"], Heard());
        Game.Advance(61);
        Assert.Equal(["AudioSourceMusic home"], Heard());

        SwitchMusic(false);
        Sound.PlayMusic("fight");
        Assert.Empty(Heard());
        SwitchMusic(true);
        Assert.Equal(["AudioSourceMusic home"], Heard());
    }

    [Fact]
    public void The_track_asked_for_last_is_heard_even_if_an_earlier_one_loads_later()
    {
        Sound.PlayMusic("home");
        Game.Step(LoadFrames);
        Sound.PlayMusic("fight");
        Sound.PlayMusic("home");
        Assert.Equal(["AudioSourceMusic home"], Heard());
    }

    [Fact]
    public void Music_that_is_switched_off_while_it_loads_waits_for_the_switch()
    {
        Sound.PlayMusic("home");
        SwitchMusic(false);
        Assert.Empty(Heard());
        SwitchMusic(true);
        Assert.Equal(["AudioSourceMusic home"], Heard());
    }

    [Fact]
    public void An_effect_cuts_the_one_before_while_battle_sounds_take_ten_sources_in_turn()
    {
        switches.Effects = false;
        Sound.PlaySfx("click");
        for (var i = 0; i < 9; i++) Sound.PlaySfxBattleBackpackItemAttackSound("hit");
        Assert.Empty(Heard());

        switches.Effects = true;
        Sound.PlaySfx("hit");
        Game.Step(LoadFrames);
        Sound.PlaySfx("click");
        for (var i = 0; i < 2; i++) Sound.PlaySfxBattleBackpackItemAttackSound("hit");
        Assert.Equal(["AudioSourceSfx click", "BattleAttack1 hit", "BattleAttack10 hit"], Heard());
        Game.Advance(61);
        Assert.Empty(Heard());
    }

    IEnumerable<string> Heard() => Game.Step(LoadFrames).FindAll<AudioSource>()
        .Where(source => source.IsPlaying)
        .Select(source => $"{source.Name} {source.Clip!.Name}");

    void SwitchMusic(bool on) => Sound.ChangeMusicSetting(switches.Music = on);

    sealed class Switches : ISoundSettings
    {
        public bool Music { get; set; } = true;
        public bool Effects { get; set; } = true;

        public bool IsMusicOn() => Music;
        public bool IsSFXOn() => Effects;
        public void SetMusicVolume(float val) { }
        public void SetSfxVolume(float val) { }
    }
}
