namespace Zolm.Logic.Ui.Battle;

/// <summary>Bends its object's line into the half of a circle that lies before the fence, with a radius of 1.</summary>
public sealed class ReachLine : Component
{
    const int Steps = 32;

    protected override void OnWake() => GetComponent<LineRenderer>()!.Points =
        [.. Enumerable.Range(0, Steps + 1).Select(step => PointAt((float)step / Steps))];

    static Vector3 PointAt(float share) => new(float.CosPi(share), 0, float.SinPi(share));
}
