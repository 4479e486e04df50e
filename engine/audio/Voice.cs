namespace Pip.Engine;

/// <summary>One playing of a clip. The main thread sets its fields and the device's thread mixes it.</summary>
sealed class Voice(AudioClip clip, float pitch)
{
    // A change of loudness takes some 6 ms, or every stop and pause would click.
    const float GainStep = 1 / 256f;

    public volatile float Volume;
    public volatile bool Loops;
    public volatile bool IsPaused;
    public volatile bool IsStopped;

    readonly DecodedSound sound = clip.Decode();
    double position; // in frames, which are counted on through the rounds of a loop
    long endOfRound = clip.Frames;
    float? gain;

    /// <summary>Answers whether there is more to come.</summary>
    public bool AddTo(Span<float> stereo)
    {
        var step = (double)pitch * clip.SampleRate / Mixer.SampleRate;
        // Rather a buffer late than with a hole in it.
        if (!sound.Has((long)position, (long)(position + step * stereo.Length / 2) + 1)) return !IsStopped;

        var isHeld = IsStopped || IsPaused;
        var wanted = isHeld ? 0 : Volume;
        // An effect keeps its attack, while a loop starts in the middle of what rings on from its end.
        var now = gain ?? (Loops ? 0 : wanted);
        for (var i = 0; i < stereo.Length && (now > 0 || !isHeld); i += 2, position += step)
        {
            if (position >= endOfRound)
            {
                if (!Loops) return false;
                endOfRound += clip.Frames;
            }
            now += Math.Clamp(wanted - now, -GainStep, GainStep);
            var at = (long)position;
            var share = (float)(position - at);
            stereo[i] += now * float.Lerp(sound[at, 0], sound[at + 1, 0], share);
            stereo[i + 1] += now * float.Lerp(sound[at, 1], sound[at + 1, 1], share);
        }
        gain = now;
        return !IsStopped || now > 0;
    }
}
