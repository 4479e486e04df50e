namespace Pip.Engine;

/// <summary>Plays one clip at a time. It keeps time by the real clock, so it behaves alike with and without a sound device.</summary>
public sealed class AudioSource : Component
{
    Voice? voice;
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

    /// <summary>By how much each play's pitch may differ, so that a repeated sound doesn't tire the ear.</summary>
    public float PitchSpread { get; set; }

    public bool IsPlaying => voice != null && !isPaused;

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null || !IsRunning) return;
        // Not the game's own generator: what is heard must not change what happens.
        var pitch = 1 + PitchSpread * (2 * Random.Shared.NextSingle() - 1);
        voice = new Voice(Clip, pitch) { Volume = Volume, Loops = Loop };
        secondsLeft = Clip.Seconds;
        World.Current.Mixer.Add(voice);
    }

    public void Pause() => SetPaused(true);

    public void UnPause() => SetPaused(false);

    public void Stop()
    {
        voice?.IsStopped = true;
        voice = null;
        isPaused = false;
    }

    protected override void OnUpdate()
    {
        if (IsPlaying && !Loop && (secondsLeft -= Time.RealDeltaTime) <= 0) voice = null;
    }

    protected override void OnDisable() => Stop();

    void SetPaused(bool paused)
    {
        if (voice != null) voice.IsPaused = isPaused = paused;
    }
}
