namespace Zolm.Logic;

/// <summary>Plays music and effects by name, as far as the player's switches allow. A sound stays loaded after its first play.</summary>
public sealed partial class GameSoundManager : Component
{
    // Two of one sound closer than this are heard as one, only louder and harsher.
    const float LeastSecondsBetweenRepeats = .04f;

    static readonly PerWorld<GameSoundManager> instance = new();

    public AudioSource? AudioSourceMusic;
    public AudioSource? AudioSourceSfx;
    public AudioSource BattleAttack1 = null!;
    public AudioSource BattleAttack2 = null!;
    public AudioSource BattleAttack3 = null!;
    public AudioSource BattleAttack4 = null!;
    public AudioSource BattleAttack5 = null!;
    public AudioSource BattleAttack6 = null!;
    public AudioSource BattleAttack7 = null!;
    public AudioSource BattleAttack8 = null!;
    public AudioSource BattleAttack9 = null!;
    public AudioSource BattleAttack10 = null!;

    readonly Dictionary<string, (AudioSource Source, float At)> lastPlays = [];
    AudioSource[] battleAudioSources = [];
    int currentBattleAudioSourceId;
    string? wantedMusic;
    bool isMusicOn = true;

    public static GameSoundManager Instance { get => instance.Value; private set => instance.Value = value; }

    /// <summary>Loops the track in place of the one that plays.</summary>
    public void PlayMusic(string soundResName)
    {
        wantedMusic = soundResName;
        if (AudioSourceMusic == null || !PlayerClientSetting.IsMusicOn()) return;
        Load(soundResName, clip =>
        {
            // While it loaded, another track may have been asked for or the music switched off.
            if (wantedMusic != soundResName) return;
            Play(AudioSourceMusic, clip, loop: true);
            if (!PlayerClientSetting.IsMusicOn()) PauseMusic();
        });
    }

    public void PauseMusic() => AudioSourceMusic?.Pause();

    /// <summary>Pauses or resumes the last track; if the music has been off all along, it starts the one that was asked for.</summary>
    public void ChangeMusicSetting(bool enable)
    {
        if (!enable) PauseMusic();
        else if (AudioSourceMusic?.Clip == null && wantedMusic != null) PlayMusic(wantedMusic);
        else AudioSourceMusic?.UnPause();
    }

    /// <summary>Plays on the one shared source, cutting off the effect before.</summary>
    public void PlaySfx(string soundResName)
    {
        if (AudioSourceSfx != null) PlayEffect(AudioSourceSfx, soundResName);
    }

    /// <summary>Plays on the next of ten sources, so that sounds overlap.</summary>
    public void PlaySfxBattleBackpackItemAttackSound(string soundResName) =>
        PlayEffect(battleAudioSources[currentBattleAudioSourceId++ % battleAudioSources.Length], soundResName);

    /// <summary>Gets an effect ready, as a first play comes some frames late otherwise.</summary>
    public static void Preload(string soundResName) => Load(soundResName, clip =>
    {
        if (World.Current.Mixer.HasDevice) clip.Decode();
    });

    // Which sound goes with which moment of the game.
    public void PlayMusicHomeBgm() => PlayMusic(SoundNames.HomeMusic);
    public void PlayMusicBattleBuZhenBgm() => PlayMusic(SoundNames.ArrangingMusic);
    public void PlayMusicBattleFightBgm() => PlayMusic(SoundNames.BattleMusic);

    public void PlaySfxButtonClickSound() => PlaySfx(SoundNames.ButtonClick);
    public void PlaySfxItemComposited() => PlaySfx(SoundNames.ItemsMerged);
    public void PlaySfxBossShowUp() => PlaySfx(SoundNames.BossAppears);
    public void PlaySfxCardUseOk() => PlaySfx(SoundNames.CardUsed);
    public void PlaySfxNewFuncOpen() => PlaySfx(SoundNames.FeatureOpened);
    public void PlaySfxItemGenBySupply() => PlaySfx(SoundNames.SupplyOpened);
    public void PlaySfxHeroUpgraded() => PlaySfx(SoundNames.HeroLevelUp);
    public void PlaySfxHeroStarUped() => PlaySfx(SoundNames.HeroStarUp);
    public void PlaySfxEnterNextRound() => PlaySfx(SoundNames.FightStart);
    public void PlaySfxBattleBeginStart() => PlaySfx(SoundNames.FightStart);
    public void PlaySfxBackpackItemDropDown() => PlaySfx(SoundNames.ItemPlaced);
    public void PlaySfxFightResultSoundFinal(bool win) => PlaySfx(win ? SoundNames.Victory : SoundNames.Defeat);

    public void PlaySfxItemDrop() => PlaySfxBattleBackpackItemAttackSound(SoundNames.ItemDropped);
    public void PlaySfxTrainSuccess() => PlaySfxBattleBackpackItemAttackSound(SoundNames.TrainingDone);
    public void PlaySfxCardGot() => PlaySfxBattleBackpackItemAttackSound(SoundNames.CardGot);
    public void PlaySfxItemGot() => PlaySfxBattleBackpackItemAttackSound(SoundNames.ItemGot);

    protected override void OnWake()
    {
        Instance = this;
        SceneObject.KeepAcrossScenes();
        battleAudioSources =
        [
            BattleAttack1, BattleAttack2, BattleAttack3, BattleAttack4, BattleAttack5,
            BattleAttack6, BattleAttack7, BattleAttack8, BattleAttack9, BattleAttack10,
        ];
    }

    // A login can change the switch, too.
    protected override void OnUpdate()
    {
        if (PlayerClientSetting.IsMusicOn() != isMusicOn) ChangeMusicSetting(isMusicOn = !isMusicOn);
    }

    void PlayEffect(AudioSource source, string name)
    {
        if (!PlayerClientSetting.IsSFXOn()) return;
        Load(name, clip =>
        {
            // A sound that another has cut off meanwhile is not heard twice.
            var isHeard = lastPlays.TryGetValue(name, out var last) && last.Source.Clip == clip;
            if (isHeard && Time.RealTime - last.At < LeastSecondsBetweenRepeats) return;
            lastPlays[name] = (source, Time.RealTime);
            Play(source, clip, loop: false);
        });
    }

    static void Load(string name, Action<AudioClip> use) => AssetLoader.LoadAsync<AudioClip>(SoundNames.PathOf(name), (_, result, _) =>
    {
        if (result is AudioClip clip) use(clip);
    });

    static void Play(AudioSource source, AudioClip clip, bool loop)
    {
        source.Clip = clip;
        source.Loop = loop;
        source.Play();
    }
}
