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
    double position;
    float? gain;

    /// <summary>Answers whether there is more to come.</summary>
    public bool AddTo(Span<float> stereo)
    {
        var (frames, ready) = (clip.Frames, sound.ReadyFrames);
        var step = (double)pitch * clip.SampleRate / Mixer.SampleRate;
        // Rather a buffer late than with a hole in it.
        if (ready < frames && position + step * stereo.Length / 2 + 1 >= ready) return !IsStopped;

        var isHeld = IsStopped || IsPaused;
        var wanted = isHeld ? 0 : Volume;
        // An effect keeps its attack, while a loop starts in the middle of what rings on from its end.
        var now = gain ?? (Loops ? 0 : wanted);
        for (var i = 0; i < stereo.Length && (now > 0 || !isHeld); i += 2, position += step)
        {
            if (position >= frames)
            {
                if (!Loops) return false;
                position %= frames;
            }
            now += Math.Clamp(wanted - now, -GainStep, GainStep);
            var (at, next, share) = ((int)position, ((int)position + 1) % frames, (float)(position % 1));
            stereo[i] += now * float.Lerp(sound[at, 0], sound[next, 0], share);
            stereo[i + 1] += now * float.Lerp(sound[at, 1], sound[next, 1], share);
        }
        gain = now;
        return !IsStopped || now > 0;
    }
}
