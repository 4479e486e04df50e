namespace Pip.Engine;

/// <summary>Plays one clip at a time. It keeps time by the real clock, so it behaves alike with and without a sound device.</summary>
public sealed class AudioSource : Component
{
    const float LongestVariedSeconds = .8f;

    Voice? voice; // none without a device
    float secondsLeft;
    bool isPaused;

    /// <summary>Setting it stops what played.</summary>
    public AudioClip? Clip
    {
        get;
        set
        {
            Stop();
            field = value;
        }
    }

    public bool Loop
    {
        get;
        set
        {
            field = value;
            voice?.Loops = value;
        }
    }

    public float Volume
    {
        get;
        set
        {
            field = value;
            voice?.Volume = value;
        }
    } = 1;

    /// <summary>By what share a short clip's pitch varies, so that a repeated sound doesn't tire the ear. A jingle keeps its key.</summary>
    public float PitchSpread { get; set; }

    public bool IsPlaying => secondsLeft > 0 && !isPaused;

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null || !IsRunning) return;
        // Not the game's own generator: what is heard must not change what happens.
        var pitch = Clip.Seconds > LongestVariedSeconds ? 1 : 1 + PitchSpread * (2 * Random.Shared.NextSingle() - 1);
        secondsLeft = Clip.Seconds / pitch;
        voice = World.Current.Mixer.Start(Clip, pitch, Volume, Loop);
    }

    public void Pause() => SetPaused(true);

    public void UnPause() => SetPaused(false);

    public void Stop()
    {
        voice?.IsStopped = true;
        voice = null;
        secondsLeft = 0;
        isPaused = false;
    }

    protected override void OnUpdate()
    {
        if (IsPlaying && !Loop) secondsLeft -= Time.RealDeltaTime;
    }

    protected override void OnDisable() => Stop();

    void SetPaused(bool paused)
    {
        isPaused = paused;
        voice?.IsPaused = paused;
    }
}
