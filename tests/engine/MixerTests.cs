using Pip.Content.Sounds;

namespace Pip.Tests;

public sealed class MixerTests : EngineTest
{
    const int Rate = Mixer.SampleRate;
    const int Hertz = 210;
    const float Peak = .5f;

    // The most that the tone moves from one frame to the next, with room for the codec. A click is a greater step.
    const float SmoothStep = 2 * Peak * MathF.Tau * Hertz / Rate;

    readonly List<float> heard = [];

    public MixerTests() => World.Mixer.HasDevice = true;

    [Fact]
    public void A_loop_comes_round_without_a_click_or_a_gap()
    {
        Play(seconds: .5f, loop: true);
        Listen(2);
        AssertNoClick();
        Assert.InRange(Waves(heard), 2 * Hertz - 1, 2 * Hertz + 1);
    }

    [Fact]
    public void Long_music_is_decoded_as_it_plays_and_comes_round_without_a_click()
    {
        const float Seconds = 12;
        Play(Seconds, loop: true);
        while (heard.Count < 2.5 * Seconds * Rate)
        {
            // Here it plays faster than it is decoded, and what isn't there yet comes a buffer later.
            var before = heard.Count;
            if (Listen(.01f).All(sample => sample == 0)) heard.RemoveRange(before, heard.Count - before);
        }
        AssertNoClick();
        Assert.InRange(Waves(heard), 2.5 * Seconds * Hertz - 2, 2.5 * Seconds * Hertz + 2);
    }

    [Fact]
    public void Muted_nothing_is_heard_and_a_short_sound_ends_meanwhile()
    {
        Play(seconds: .5f);
        World.Mixer.IsMuted = true;
        Listen(1);
        World.Mixer.IsMuted = false;
        Listen(1);
        Assert.Equal(0, heard.Max(Math.Abs));
    }

    [Fact]
    public void A_pause_fades_out_and_the_sound_goes_on_where_it_was()
    {
        var source = Play(seconds: .5f);
        Listen(.2f);
        source.Pause();
        Listen(.01f);
        Assert.All(Listen(1), sample => Assert.Equal(0, sample));

        source.UnPause();
        Listen(.2f);
        AssertNoClick();
        Listen(1);
        Assert.InRange(Waves(heard), Hertz / 2 - 1, Hertz / 2 + 1);
    }

    [Fact]
    public void A_stopped_sound_fades_out_and_one_stopped_at_once_is_never_heard()
    {
        var source = Play(seconds: .5f, loop: true);
        Listen(.1f);
        source.Stop();
        Listen(.01f);
        AssertNoClick();

        Play(seconds: .5f).Stop();
        Assert.All(Listen(1), sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void Short_sounds_vary_in_pitch_while_a_jingle_keeps_its_key()
    {
        var shorts = HeardPitches(Play(seconds: .6f, pitchSpread: .04f));
        Assert.All(shorts, hertz => Assert.InRange(hertz, Hertz * .96 - 2, Hertz * 1.04 + 2));
        Assert.True(shorts.Min() < Hertz - 2 && shorts.Max() > Hertz + 2);
        Assert.All(HeardPitches(Play(seconds: 1.5f, pitchSpread: .04f)), hertz => Assert.Equal(Hertz, hertz));
    }

    [Fact]
    public void Many_sounds_at_once_bend_instead_of_clipping()
    {
        for (var i = 0; i < 3; i++) Play(seconds: .5f);
        Assert.InRange(Listen(.1f).Max(), .8f, .89f); // -1 dB
    }

    [Fact]
    public void A_damaged_sound_is_reported_and_ends()
    {
        var ogg = Tone(seconds: .5f);
        ogg.AsSpan(200, 1000).Clear();
        List<LogEntry> logOfAllThreads = [];
        EngineLog.Written += logOfAllThreads.Add;
        var sound = Decoded(new AudioClip(ogg) { Name = "spoilt" });
        EngineLog.Written -= logOfAllThreads.Add;
        Assert.Contains("The sound spoilt is damaged", Assert.Single(logOfAllThreads).Message);
        Assert.Equal(Rate / 2, sound.ReadyFrames);
    }

    static byte[] Tone(float seconds) =>
        OggFile.Encode([[.. Enumerable.Range(0, (int)(seconds * Rate)).Select(i => Peak * (float)Math.Sin(Math.Tau * Hertz * i / Rate))]]);

    static AudioSource Play(float seconds, bool loop = false, float pitchSpread = 0)
    {
        var source = new SceneObject("Source").AddComponent<AudioSource>();
        (source.Clip, source.Loop, source.PitchSpread) = (new AudioClip(Tone(seconds)), loop, pitchSpread);
        Decoded(source.Clip);
        source.Play();
        return source;
    }

    static DecodedSound Decoded(AudioClip clip)
    {
        var sound = clip.Decode();
        sound.Work.Wait();
        return sound;
    }

    static int Waves(IEnumerable<float> samples)
    {
        var signs = samples.Where(sample => Math.Abs(sample) > Peak / 10).Select(Math.Sign).ToList();
        return signs.Zip(signs.Skip(1)).Count(pair => pair is (1, -1));
    }

    List<int> HeardPitches(AudioSource source) =>
    [
        .. Enumerable.Range(0, 60).Select(_ =>
        {
            source.Play();
            var hertz = 2 * Waves(Listen(.5f));
            source.Stop();
            Listen(.01f);
            return hertz;
        }),
    ];

    float[] Listen(float seconds)
    {
        var stereo = new float[2 * (int)(seconds * Rate)];
        for (var at = 0; at < stereo.Length; at += 1024) World.Mixer.Mix(stereo.AsSpan(at, Math.Min(1024, stereo.Length - at)));
        float[] right = [.. stereo.Where((_, i) => i % 2 == 1)];
        heard.AddRange(right);
        return right;
    }

    void AssertNoClick() => Assert.InRange(heard.Zip(heard.Skip(1), (a, b) => Math.Abs(a - b)).Max(), SmoothStep / 4, SmoothStep);
}
