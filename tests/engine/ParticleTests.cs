using SkiaSharp;

namespace Pip.Tests;

public sealed class ParticleTests : DrawingTest
{
    [Theory]
    [InlineData(5, 0, false, 5)]
    [InlineData(5, 0, true, 15)]
    [InlineData(0, 7.5f, false, 7)]
    [InlineData(2, 4.5f, true, 17)]
    public void Bursts_and_rate_go_on_for_one_round_or_for_ever(int burst, float rate, bool loops, int expected)
    {
        var effect = Effect(system => (system.Burst, system.Rate, system.Loops, system.Delay) = (burst, rate, loops, .5f));
        Step(25);
        Assert.Equal(0, effect.ParticleCount);
        Step(155);
        Assert.Equal(expected, effect.ParticleCount);
    }

    [Fact]
    public void An_effect_waits_with_game_time_ends_and_starts_anew_when_activated()
    {
        var effect = Effect(system => (system.Burst, system.Life) = (3, new Spread(.5f)));
        Time.Scale = 0;
        Step(60);
        Assert.Equal(3, effect.ParticleCount);

        effect.SceneObject.SetActive(false);
        effect.SceneObject.SetActive(true);
        Step();
        Assert.Equal(3, effect.ParticleCount);

        Time.Scale = 1;
        Step(31);
        Assert.Equal(0, effect.ParticleCount);
    }

    [Theory]
    [InlineData(false, 400)]
    [InlineData(true, 100)]
    public void A_particle_flies_and_falls_with_its_emitter_or_in_the_world(bool inWorld, int expectedX)
    {
        var effect = Effect(system =>
            (system.Burst, system.Speed, system.Direction, system.Gravity, system.InWorld) = (1, new Spread(100), default, 400, inWorld));
        Step();
        effect.Transform.AnchoredPosition = new Vector2(300, 0);
        Step(60);

        Assert.Equal([SKColors.Red], ColorsAt((expectedX, -200)));
    }

    [Fact]
    public void A_running_effect_allocates_nothing_and_leaves_the_shared_chance_alone()
    {
        Chance.Seed(1);
        var first = Chance.Range(0, 1000000);
        Chance.Seed(1);
        Effect(system => (system.Rate, system.Loops, system.Life) = (100, true, new Spread(1)));
        Step(120);

        Assert.Equal(0, Allocation.Of(() => Step(120)));
        Assert.Equal(first, Chance.Range(0, 1000000));
    }

    [Fact]
    public void An_endless_effect_still_throws_after_a_week()
    {
        var system = Effect(effect => (effect.Rate, effect.Loops, effect.Delay) = (10, true, -7 * 24 * 3600));
        Step(63);
        Assert.Equal(10, system.ParticleCount);
    }

    ParticleSystem Effect(Action<ParticleSystem> set)
    {
        var system = new SceneObject("Effect", Canvas).AddComponent<ParticleSystem>();
        system.Sprite = Picture(8, (_, _) => SKColors.Red);
        system.Life = new Spread(10);
        set(system);
        system.Restart();
        return system;
    }
}
