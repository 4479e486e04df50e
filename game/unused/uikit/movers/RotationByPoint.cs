namespace Velk.Util;

/// <summary>Moves its object round a circle in small steps, clockwise from the top.</summary>
public sealed class RotationByPoint : Component
{
    const float StepSeconds = .03f;

    public float radius = .1f;

    /// <summary>In degrees.</summary>
    public int step = 8;

    public bool isPlaying = true;

    // From where the object stands at first to the circle's centre.
    public int offsetX;
    public int offsetY;

    Vector2 centre;
    int angle;
    float sinceStep;

    protected override void OnStart() => centre = Transform.AnchoredPosition + new Vector2(offsetX, offsetY);

    protected override void OnUpdate()
    {
        if (!isPlaying || (sinceStep += Time.DeltaTime) < StepSeconds) return;
        (sinceStep, angle) = (0, angle + step <= 360 ? angle + step : 0);
        var (sin, cos) = float.SinCosPi(angle / 180f);
        Transform.AnchoredPosition = centre + radius * new Vector2(sin, cos);
    }
}
