using Pip.Content;
using Pip.Content.Sounds;

namespace Pip.Tests;

public sealed class SoundTests
{
    const int Millisecond = Mixer.SampleRate / 1000;

    readonly AssetCopy assets = new();

    [Fact]
    public void Every_effect_starts_at_once_ends_in_silence_and_does_not_clip() => Assert.All(NamesOf<Effect>(), name =>
    {
        var samples = Shipped(name).Single();
        Assert.InRange(PeakOf(samples), .1, .9);
        Assert.InRange(samples.Average(), -.002, .002);
        Assert.InRange(PeakOf(samples[..1]), 0, .02);
        Assert.InRange(PeakOf(samples[..(5 * Millisecond)]), .03, 1);
        Assert.InRange(PeakOf(samples[^(2 * Millisecond)..]), 0, .001);
    });

    [Theory]
    [InlineData(SoundNames.HomeMusic, 96)]
    [InlineData(SoundNames.ArrangingMusic, 80)]
    [InlineData(SoundNames.BattleMusic, 120)]
    public void Music_loops_on_the_bar_without_a_click_or_a_gap(string name, int beatsPerMinute) => Assert.All(Shipped(name), samples =>
    {
        Assert.InRange(PeakOf(samples), .3, .9);
        Assert.Equal(0, samples.Length % (4 * 60 * Mixer.SampleRate / beatsPerMinute));

        var continued = 2 * samples[^1] - samples[^2];
        Assert.Equal(continued, samples[0], tolerance: .005);
        float[] seam = [.. samples[^(10 * Millisecond)..], .. samples[..(10 * Millisecond)]];
        Assert.All(seam.Chunk(5 * Millisecond), stretch => Assert.InRange(PeakOf(stretch), .002, 1));
    });

    [Theory]
    [InlineData(SoundNames.HomeMusic)]
    [InlineData(SoundNames.ArrangingMusic)]
    [InlineData(SoundNames.BattleMusic)]
    public void Music_lasts_two_minutes_and_is_loud_and_bright_enough_for_a_laptop(string name)
    {
        var heard = Shipped(name);
        Assert.InRange(heard[0].Length / Mixer.SampleRate, 115, 125);
        Assert.InRange(Ear.LoudnessOf(heard), -19, -17);
        Assert.InRange(Ear.DullnessOf(heard), 15, 20.5);
    }

    [Fact]
    public void A_recipe_always_gives_the_same_bytes() => Assert.Equal(
        assets[SoundNames.PathOf(SoundNames.CardGot)],
        OggFile.Encode(SoundMaker.Recipes[SoundNames.CardGot].Render()));

    [Theory]
    [InlineData("a4", 440)]
    [InlineData("bb2", 116.54)]
    [InlineData("f#5", 739.99)]
    public void The_instruments_are_in_tune(string name, double hertz) =>
        Assert.All<Instrument>([Band.Marimba, Band.Celesta, Band.Bell, Band.Strings, Band.Bass, Band.Clarinet], instrument =>
        {
            var samples = instrument.Render(instrument.Plays(name).Notes().Single().Hertz, seconds: .5);
            Assert.InRange(Enumerable.Range(-40, 81).MaxBy(cents => Strength(samples, hertz * Math.Pow(2, cents / 1200d))), -3, 3);
        });

    [Theory]
    [InlineData("c4 h4", "\"h4\" is no note")]
    [InlineData("c4 - - - - - - - | c4 - -", "bar 2 must have 8 steps")]
    public void A_slip_in_a_score_is_named(string score, string fault) =>
        Assert.Contains(fault, Assert.Throws<ContentException>(() => Band.Wood.Plays(score).Notes().ToList()).Message);

    [Fact]
    public void A_named_sound_that_is_not_made_fails_the_build()
    {
        assets.Remove(SoundNames.PathOf(SoundNames.Victory));
        Assert.Contains("effect_btl_win", Assert.Single(new SoundCheck().FindFaults(assets.ToSet())));
    }

    static IEnumerable<string> NamesOf<T>() => SoundMaker.Recipes.Where(sound => sound.Value is T).Select(sound => sound.Key);

    static double PeakOf(float[] samples) => samples.Max(Math.Abs);

    static double Strength(float[] samples, double hertz) => samples
        .Select((sample, i) => Complex.FromPolarCoordinates(sample, Math.Tau * hertz * i / Mixer.SampleRate))
        .Aggregate(Complex.Add).Magnitude;

    float[][] Shipped(string name)
    {
        var clip = new AudioClip(assets[SoundNames.PathOf(name)]);
        var sides = Enumerable.Range(0, clip.Channels).Select(_ => new float[clip.Frames]).ToArray();
        var sound = clip.Decode();
        for (var frame = 0; frame < clip.Frames; frame++)
        {
            while (!sound.Has(frame, frame)) sound.Work.Wait();
            for (var side = 0; side < sides.Length; side++) sides[side][frame] = sound[frame, side];
        }
        return sides;
    }
}
