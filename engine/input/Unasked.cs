namespace Pip.Engine;

/// <summary>
/// Its object comes into view without having been asked for. What is below it takes clicks only once it can have been seen, so that a tap
/// that was meant for something else doesn't work it.
/// </summary>
public sealed class Unasked : Component
{
    const float GlanceSeconds = .5f;

    float comingTime;

    /// <summary>Whether a press on the control comes too soon to be meant for it.</summary>
    public static bool IsTooNew(Transform? control) =>
        control?.GetComponentInParent<Unasked>() is { IsRunning: true } coming && Time.SeenTime - coming.comingTime < GlanceSeconds;

    /// <summary>More has come into view, and has to be seen, too.</summary>
    public void ComeAnew() => comingTime = Time.SeenTime;

    protected override void OnEnable() => ComeAnew();
}
