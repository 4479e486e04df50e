namespace Pip.Tests;

public sealed class GameSoundManagerTests : ServicesTest
{
    const int LoadFrames = 10;

    public GameSoundManagerTests() => SupplySounds("home", "fight", "click", "hit");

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
    public void Music_that_was_off_from_the_start_begins_with_the_switch()
    {
        SwitchMusic(false);
        Sound.PlayMusic("home");
        Assert.Empty(Heard());
        SwitchMusic(true);
        Assert.Equal(["AudioSourceMusic home"], Heard());
    }

    [Fact]
    public void An_effect_cuts_the_one_before_while_battle_sounds_take_ten_sources_in_turn()
    {
        SwitchEffects(false);
        Sound.PlaySfx("click");
        for (var i = 0; i < 9; i++) Sound.PlaySfxBattleBackpackItemAttackSound("hit");
        Assert.Empty(Heard());

        SwitchEffects(true);
        Sound.PlaySfx("hit");
        Game.Step(LoadFrames);
        Sound.PlaySfx("click");
        Sound.PlaySfxBattleBackpackItemAttackSound("hit");
        Game.Step(LoadFrames);
        Sound.PlaySfxBattleBackpackItemAttackSound("hit");
        Assert.Equal(["AudioSourceSfx click", "BattleAttack1 hit", "BattleAttack10 hit"], Heard());
        Game.Advance(61);
        Assert.Empty(Heard());
    }

    [Fact]
    public void One_sound_never_starts_twice_within_forty_milliseconds()
    {
        GameSoundManager.Preload("hit");
        Game.Step(LoadFrames);
        for (var frame = 0; frame < 5; frame++, Game.Step()) Sound.PlaySfxBattleBackpackItemAttackSound("hit");
        Assert.Equal(["BattleAttack1 hit", "BattleAttack4 hit"], Heard());

        GameSoundManager.Preload("click");
        Game.Advance(61);
        foreach (var name in (string[])["click", "hit", "click"]) Sound.PlaySfx(name);
        Assert.Equal(["AudioSourceSfx click"], Heard());
    }

    IEnumerable<string> Heard() => Game.Step(LoadFrames).FindAll<AudioSource>()
        .Where(source => source.IsPlaying)
        .Select(source => $"{source.Name} {source.Clip!.Name}");

    static void SwitchEffects(bool on) => Role.MyRole.PutSettingFromServer("SfxEnable", on ? "1" : "0");

    static void SwitchMusic(bool on) => Role.MyRole.PutSettingFromServer("MusicEnable", on ? "1" : "0");
}
