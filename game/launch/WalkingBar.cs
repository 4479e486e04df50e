namespace Zolm.Logic;

/// <summary>A bar that follows a progress at a walk, however that jumps, with a figure on its end.</summary>
public sealed class WalkingBar : Component
{
    // In bars a second: a steady pace, and a hurry that grows with the distance. A whole bar is crossed in under half a second.
    const float Pace = .5f;
    const float Hurry = 6;

    public Slider Progress = null!;
    public Slider Bar = null!;
    public Skeleton Walker = null!;

    public bool HasCaughtUp => Bar.Value == Progress.Value;

    /// <summary>Lets the figure stand: it walks, if only on the spot, for as long as something is being done.</summary>
    public void Halt() => Walker.Play("stand", loop: true);

    protected override void OnUpdate()
    {
        var stride = (Pace + Hurry * (Progress.Value - Bar.Value)) * Time.RealDeltaTime;
        Bar.Value = Math.Min(Bar.Value + stride, Progress.Value);
    }
}
