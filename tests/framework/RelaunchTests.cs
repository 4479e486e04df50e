namespace Pip.Tests;

/// <summary>A relaunch destroys every loaded asset under the services that outlive it.</summary>
public sealed partial class RelaunchTests : ServicesTest
{
    const string Spark = "effect/spark";

    [Fact]
    public void The_font_of_the_locale_comes_back()
    {
        Run(LanguageTextLoader.Instance.InitLanguageLocaleAllRes("zh_tw"));
        InitializeAssets();

        var label = Game.Show("<Object><Label/><LocalizationText/></Object>").GetComponent<Label>()!;
        Game.Step(10);
        Assert.Equal("fangzhengzhongyifanti", label.Font.OrNull()?.Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pooled_object_of_the_old_bundles_is_not_handed_out_again(bool wasParked)
    {
        Supply(Spark, """<Object Tag="old"/>""");
        var old = Spawn(Spark);
        if (wasParked) WarPool.Instance.Despawn(old);
        InitializeAssets();
        if (!wasParked) WarPool.Instance.Despawn(old);

        Supply(Spark, """<Object Tag="new"/>""");
        Assert.Equal("new", Spawn(Spark).Tag);
        Game.Step();
        Assert.True(old == null);
    }

    [Fact]
    public void Music_and_effects_are_loaded_anew()
    {
        var sound = GameSoundManager.Instance;
        sound.PlayMusicHomeBgm();
        sound.PlaySfxButtonClickSound();
        Game.Step(10);
        sound.PauseMusic();
        InitializeAssets();

        sound.ChangeMusicSetting(true);
        sound.PlaySfxButtonClickSound();
        Game.WaitUntil(() => sound.AudioSourceSfx!.Clip != null && sound.AudioSourceMusic!.Clip != null, seconds: 1);
        Assert.True(sound.AudioSourceMusic!.IsPlaying && sound.AudioSourceSfx!.IsPlaying);
    }
}
