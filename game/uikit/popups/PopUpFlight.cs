namespace ScriptsGame.Util;

/// <summary>How a text pops up: it grows while it rises, drifts and tilts, then shrinks and fades.</summary>
/// <param name="TopScale">The size that it grows to.</param>
/// <param name="Goal">Where it comes to rest, seen from where it began.</param>
/// <param name="Tilt">The furthest that it leans, in degrees.</param>
public readonly record struct PopUpFlight(float TopScale, Vector2 Goal, float Tilt)
{
    const float GrowsFor = .3f;
    const float TiltsFor = .4f;
    const float EndScale = .3f;
    const float EndTiltShare = .6f;

    /// <summary>One of the flights within these limits.</summary>
    public static PopUpFlight Any(float topScale, float mostTilt, Vector2 least, Vector2 most) => new(
        topScale,
        new Vector2(Chance.ForLooks.Range(least.X, most.X), Chance.ForLooks.Range(least.Y, most.Y)),
        Chance.ForLooks.Range(-mostTilt, mostTilt));

    /// <summary>Puts a text where it is when a share of the time has passed.</summary>
    public void Pose(Visual text, float share)
    {
        var leaving = Ease.InQuint.At((share - GrowsFor) / (1 - GrowsFor));
        var settling = Ease.InQuint.At((share - TiltsFor) / (1 - TiltsFor));
        text.Transform.LocalScale = new Vector3(float.Lerp(TopScale * Ease.OutQuad.At(share / GrowsFor), EndScale, leaving));
        text.Transform.AnchoredPosition = Goal * Ease.OutBack.At(share);
        text.Transform.LocalAngle = Tilt * Ease.OutQuad.At(share / TiltsFor) * float.Lerp(1, EndTiltShare, settling);
        text.Alpha = 1 - leaving;
    }
}
