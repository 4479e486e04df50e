namespace Zolm.Logic.Ui.Animation;

/// <summary>Starts the gleam of another object each time this one is enabled. A gleam on the own object does that by itself.</summary>
public sealed class ShineSweepAutoPlayOnActive : Component
{
    public Shine? Sweep;

    protected override void OnEnable() => Sweep.OrNull()?.Play();
}
