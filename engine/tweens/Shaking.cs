/*
 * Shakes a transform's position, angles or scale around a rest value. Start builds a linear tween
 * whose function draws random offsets once and then moves from one to the next. The tween carries
 * its rest value in Shake, where a later shake of the same kind on the same target looks for it,
 * so that overlapping shakes don't drift.
 */
namespace Pip.Engine;

/// <summary>Swings one value of a transform to alternating sides, less each time, and ends where it began.</summary>
sealed record Shaking(Func<Transform, Vector3> Get, Action<Transform, Vector3> Set)
{
    public static readonly Shaking OfPosition = new(target => target.LocalPosition, (target, value) => target.LocalPosition = value);
    public static readonly Shaking OfAngles = new(target => target.LocalAngles, (target, value) => target.LocalAngles = value);
    public static readonly Shaking OfScale = new(target => target.LocalScale, (target, value) => target.LocalScale = value);

    public Tween Start(Transform target, Vector3 strength, float seconds, int swingsPerSecond)
    {
        // Declared first because the function below captures it; it may run only once the
        // assignment is done.
        Tween tween = null!;
        return tween = new Tween(target, seconds, () =>
        {
            // While another shake runs, the value is not at its rest.
            var running = World.Current.Tweens.Find(other => ReferenceEquals(other.Target, target) && other.Shake?.Of == this);
            var rest = running?.Shake?.AtRest ?? Get(target);
            tween.Shake = (this, rest);

            // Half a second at 10 swings per second gives 5; very short shakes still get 2.
            var swings = Math.Max(2, (int)(swingsPerSecond * seconds));
            var offsets = Offsets(swings, strength);
            return share =>
            {
                var at = Math.Clamp(share, 0, 1) * (swings + 1);
                // At a share of 1 this stays on the last swing, whose far end is the zero offset.
                var swing = Math.Min((int)at, swings);
                Set(target, rest + Vector3.Lerp(offsets[swing], offsets[swing + 1], Ease.InOutSine.At(at - swing)));
            };
        }).Eased(Ease.Linear);
    }

    static Vector3[] Offsets(int swings, Vector3 strength)
    {
        // The first and last entries stay zero, so the shake starts and ends at rest.
        var offsets = new Vector3[swings + 2];
        var direction = Vector3.Zero;
        for (var i = 1; i <= swings; i++)
        {
            // A point of the sphere is shorter than 1.5, so the new direction leans away from the
            // last; the tiny addend guards against normalizing zero to NaN.
            direction = Vector3.Normalize(Chance.ForLooks.InsideUnitSphere() - direction * 1.5f + new Vector3(1e-4f));
            offsets[i] = direction * strength * (1 - (i - 1f) / swings);
        }
        return offsets;
    }
}
