/*
 * Gives transforms their ready-made tweens. Most pair a getter and a setter with an interpolation
 * and hand them to Between or TweenValue; a path and the shakes bring functions of their own. The
 * vector interpolations don't clamp the share, so an ease that overshoots carries the value past
 * its goal. TweenAngle may run beyond a full turn on the way, as from 350 to 370 for a goal of 10,
 * and sets the exact goal at a share of 1.
 */
using static Pip.Engine.ValueTweens;

namespace Pip.Engine;

/// <summary>Tweens of position, scale, turn and size. One of a single axis leaves the others to whoever moves them.</summary>
public static class TransformTweens
{
    extension(Transform target)
    {
        // Writes all three axes at each step, so it overrides a single-axis tween of the same
        // position running beside it.
        public Tween TweenPosition(Vector3 to, float seconds) =>
            Between(target, () => target.Position, value => target.Position = value, to, seconds, Vector3.Lerp);

        // Reads the position anew at each step and replaces only X, so that Y and Z keep what
        // others have set meanwhile.
        public Tween TweenPositionX(float to, float seconds) =>
            target.TweenValue(() => target.Position.X, x => target.Position = target.Position with { X = x }, to, seconds);

        public Tween TweenPositionY(float to, float seconds) =>
            target.TweenValue(() => target.Position.Y, y => target.Position = target.Position with { Y = y }, to, seconds);

        public Tween TweenLocalPosition(Vector3 to, float seconds) =>
            Between(target, () => target.LocalPosition, value => target.LocalPosition = value, to, seconds, Vector3.Lerp);

        public Tween TweenAnchoredPosition(Vector2 to, float seconds) =>
            Between(target, () => target.AnchoredPosition, value => target.AnchoredPosition = value, to, seconds, Vector2.Lerp);

        // Can run beside TweenAnchoredY, as each writes back the other's current coordinate.
        public Tween TweenAnchoredX(float to, float seconds) => target.TweenValue(
            () => target.AnchoredPosition.X, x => target.AnchoredPosition = target.AnchoredPosition with { X = x }, to, seconds);

        public Tween TweenAnchoredY(float to, float seconds) => target.TweenValue(
            () => target.AnchoredPosition.Y, y => target.AnchoredPosition = target.AnchoredPosition with { Y = y }, to, seconds);

        // Gives all three axes the same goal, so a scale that was uneven ends even.
        public Tween TweenScale(float to, float seconds) => target.TweenScale(new Vector3(to), seconds);

        public Tween TweenScale(Vector3 to, float seconds) =>
            Between(target, () => target.LocalScale, value => target.LocalScale = value, to, seconds, Vector3.Lerp);

        public Tween TweenSizeDelta(Vector2 to, float seconds) =>
            Between(target, () => target.SizeDelta, value => target.SizeDelta = value, to, seconds, Vector2.Lerp);

        /// <summary>Turns to a local angle by the shorter way.</summary>
        public Tween TweenAngle(float to, float seconds) => Between(
            target, () => target.LocalAngle, angle => target.LocalAngle = angle, to, seconds,
            (from, end, share) => share == 1 ? end : from + float.Ieee754Remainder(end - from, 360) * share);

        /// <summary>Turns on by so many degrees, counter-clockwise; they may be several turns.</summary>
        public Tween TweenTurn(float degrees, float seconds) => Between(
            target, () => target.LocalAngle, angle => target.LocalAngle = angle, degrees, seconds, (from, by, share) => from + by * share);

        /// <summary>Moves at an even pace from where it is along a smooth curve through points of the world.</summary>
        public Tween TweenPath(IReadOnlyList<Vector3> points, float seconds) => new(target, seconds, () =>
        {
            // The curve begins where the target stands when this function runs, not when the tween
            // is asked for. SmoothPath holds shares below 0 at the start and above 1 at the last
            // point, so an overshooting ease waits there. Without points the target stays put.
            var path = new SmoothPath([target.Position, .. points]);
            return share => target.Position = path.At(share);
        });

        // Strength is the greatest offset per axis, and an axis of 0 stays still. Vibrations count
        // per second, not per shake. It swings the local position, so the target still follows a
        // moving parent.
        public Tween ShakePosition(Vector3 strength, float seconds, int vibrations = 10) =>
            Shaking.OfPosition.Start(target, strength, seconds, vibrations);

        // Keeps a rest value apart from that of the position and scale shakes, so the three can
        // overlap on one target.
        public Tween ShakeAngles(Vector3 strength, float seconds, int vibrations = 10) =>
            Shaking.OfAngles.Start(target, strength, seconds, vibrations);

        // The strength is added to the scale, not multiplied: .2 on a scale of 1 swings between .8
        // and 1.2 at most.
        public Tween ShakeScale(Vector3 strength, float seconds, int vibrations = 10) =>
            Shaking.OfScale.Start(target, strength, seconds, vibrations);
    }
}
