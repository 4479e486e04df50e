/*
 * Bends the even passage of time into motion that speeds up, slows down, overshoots or bounces. At
 * settles both ends itself and leaves the rest to In, which holds one accelerating curve per
 * family. Out forms run that curve backwards, and InOut forms join a half-size copy of each:
 * OutQuad at .25 gives 1 - .75² = .4375, InOutQuad at .75 gives 1 - .5² / 2 = .875.
 */
namespace Pip.Engine;

/// <summary>
/// A new family needs its own arm in In, as a name without one falls through to the bounce there;
/// in At it falls through to the InOut form.
/// </summary>
public enum Ease
{
    /// <summary>
    /// Being first, this is the value of default(Ease).
    /// </summary>
    OutQuad,
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    /// <summary>
    /// With this factor the Back curve dips to about -.1 near t = .42 before it climbs to 1.
    /// </summary>
    const float Overshoot = 1.70158f;

    /// <summary>How far a motion has come when a share of its time has passed: exactly 0 at the start and 1 at the end.</summary>
    public static float At(this Ease ease, float time) => time <= 0 ? 0 : time >= 1 ? 1 : ease switch
    {
        Ease.Linear => time,
        Ease.InSine or Ease.InQuad or Ease.InCubic or Ease.InQuart or Ease.InQuint or Ease.InExpo or Ease.InBack or Ease.InElastic
            or Ease.InCirc or Ease.InBounce => In(ease, time),
        Ease.OutSine or Ease.OutQuad or Ease.OutCubic or Ease.OutQuart or Ease.OutQuint or Ease.OutExpo or Ease.OutBack or Ease.OutElastic
            or Ease.OutCirc or Ease.OutBounce => 1 - In(ease, 1 - time),
        _ => time < .5f ? In(ease, 2 * time) / 2 : 1 - In(ease, 2 - 2 * time) / 2,
    };

    // The accelerating form of an ease's family; the other two forms mirror it.
    static float In(Ease ease, float t) => ease switch
    {
        Ease.InSine or Ease.OutSine or Ease.InOutSine => 1 - float.CosPi(t / 2),
        Ease.InQuad or Ease.OutQuad or Ease.InOutQuad => t * t,
        Ease.InCubic or Ease.OutCubic or Ease.InOutCubic => t * t * t,
        Ease.InQuart or Ease.OutQuart or Ease.InOutQuart => t * t * t * t,
        Ease.InQuint or Ease.OutQuint or Ease.InOutQuint => t * t * t * t * t,
        Ease.InExpo or Ease.OutExpo or Ease.InOutExpo => float.Exp2(10 * (t - 1)),
        Ease.InCirc or Ease.OutCirc or Ease.InOutCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.InBack or Ease.OutBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.InOutBack => t * t * ((Overshoot * 1.525f + 1) * t - Overshoot * 1.525f),
        Ease.InElastic or Ease.OutElastic or Ease.InOutElastic => float.Exp2(10 * (t - 1)) * float.CosPi((t - 1) / .15f),
        _ => 1 - Bounce(1 - t),
    };

    static float Bounce(float t)
    {
        // Each parabola starts and ends at a height of 1, so the arcs meet without a jump: t = .5
        // gives 1.375, thus (1.375 - 1.5)² + .75 = .766.
        var (middle, floor) = (t * 2.75f) switch { < 1 => (0, 0), < 2 => (1.5f, .75f), < 2.5f => (2.25f, .9375f), _ => (2.625f, .984375f) };
        return (t * 2.75f - middle) * (t * 2.75f - middle) + floor;
    }
}
