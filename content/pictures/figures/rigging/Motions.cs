/*
 * Builds the eight animations that go with a gait, as tables of keys by part name. Of picks the
 * standing and walking motions by gait and adds those that don't depend on it. Moments run from 0
 * to 1, as shares of the length in seconds. Completed derives the left arm, left wing and shut
 * eyes from their counterparts; Steps and Attack do without it, since their left arm is no plain
 * mirror of the right. PackedRig later drops the keys of parts that a rig lacks, so a table may
 * name parts that only some figures have.
 */
using Pip.Engine;
using static Pip.Content.Figures.Keys;

namespace Pip.Content.Figures;

/// <summary>How a figure gets about.</summary>
enum Gait { Step, Stomp, Hop, Fly }

/// <summary>The motions that the whole cast shares. A figure takes from each the keys of the parts that it has.</summary>
static class Motions
{
    public static SkeletonAnimation[] Of(Gait gait)
    {
        var stand = gait == Gait.Fly ? Hover() : Breathe();
        // Fly has no line of its own: it falls to the last one, as would a value outside the enum.
        var walk = gait switch
        {
            Gait.Step => Steps(seconds: .56f, waddle: 5),
            Gait.Stomp => Steps(seconds: 1.1f, waddle: 4),
            Gait.Hop => Hop(),
            _ => Flutter(),
        };
        // The copy shares its Keys dictionary with "stand", so changing the keys of one in place
        // would change both.
        return [stand, stand with { Name = "wait" }, walk, Attack(), Hit(), Die(), Cheer(), Dazed()];
    }

    /// <summary>
    /// Swing and Rock end in the pose they start from, so the motion can repeat without a jump. A
    /// count of 2 gives keys at 0, .25, .5, .75 and 1. The blink keeps the eyes shut from .635 to
    /// .66, about .09 s of the 3.6.
    /// </summary>
    static SkeletonAnimation Breathe() => Completed("stand", 3.6f, new()
    {
        [Joint.Body] = Swing(2, Squash(0, -.01f), Squash(0, .03f)),
        [Joint.Head] = [new(0), new(.3f, Y: -2, Turn: 2), new(.5f), new(.8f, Y: -2, Turn: -2), new(1)],
        [Joint.Eyes] = [new(.62f), Shut(.635f), Shut(.66f), new(.675f)],
        [Joint.Ears] = Rock(3, -3, 3),
        [Joint.Hat] = Rock(2, -1.5f, 1.5f),
        [Joint.Pack] = Swing(2, new(0), new(0, Y: 3)),
        [Joint.Tail] = Rock(4, -6, 8),
        [Joint.Flame] = Flicker(6),
        [Joint.RightArm] = Rock(2, -1, 6),
        [Joint.RightWing] = Rock(2, -3, 6),
    });

    static SkeletonAnimation Hover()
    {
        // Breathe fills a new dictionary on each call, so replacing keys here touches no other
        // animation.
        var hover = Breathe();
        hover.Keys[Joint.Root] = Swing(2, new(0), new(0, Y: 16));
        hover.Keys[Joint.Shadow] = Swing(2, Sized(0, 1), Sized(0, .84f));
        hover.Keys[Joint.RightWing] = Rock(8, -20, 16);
        // Completed has already run inside Breathe and mirrored the gentle wing beat. Without this
        // line the left wing would keep those two slow beats against the right one's eight.
        hover.Keys[Joint.LeftWing] = hover.Keys[Joint.RightWing].Mirrored();
        return hover;
    }

    /// <summary>
    /// The right foot lifts in the first half and the left in the second; the body is highest, and
    /// tilted by the waddle, at .25 and .75. The arms swing in opposition: the left takes the right
    /// one's mirrored turns in reverse order, which Completed would overwrite.
    /// </summary>
    static SkeletonAnimation Steps(float seconds, float waddle) => new("walk", seconds, new()
    {
        [Joint.Body] =
            [Squash(0, .04f), Squash(.25f, -.03f, 7, waddle), Squash(.5f, .04f), Squash(.75f, -.03f, 7, -waddle), Squash(1, .04f)],
        [Joint.RightFoot] = [new(0), new(.25f, Y: 15, Turn: 10), new(.5f)],
        [Joint.LeftFoot] = [new(.5f), new(.75f, Y: 15, Turn: -10), new(1)],
        [Joint.RightArm] = Rock(1, -10, 14),
        [Joint.LeftArm] = Rock(1, -14, 10),
        [Joint.Hat] = Swing(2, new(0, Y: 3), new(0, Y: -1)),
        [Joint.Ears] = Rock(1, -6, 6),
        [Joint.Pack] = Swing(2, new(0, Y: 5), new(0, Y: -3)),
        [Joint.Tail] = Rock(1, -10, 12),
        [Joint.Flame] = Flicker(1),
    });

    /// <summary>
    /// Crouches at .16, is highest at .54 and lands at .8, with the shadow smallest at the highest
    /// point. The hat peaks later, at .68, so it seems to lag behind.
    /// </summary>
    static SkeletonAnimation Hop() => Completed("walk", .7f, new()
    {
        [Joint.Root] =
            [Squash(0, 0), Squash(.16f, .16f), Squash(.36f, -.12f, 28), Squash(.54f, -.02f, 38), Squash(.8f, .12f), Squash(1, 0)],
        [Joint.Shadow] = [Sized(.16f, 1), Sized(.54f, .76f), Sized(.8f, 1)],
        [Joint.Hat] = [new(.4f), new(.68f, Y: 9), new(.86f)],
        [Joint.RightArm] = Rock(1, -6, 20),
        [Joint.Tail] = Rock(2, -10, 12),
        [Joint.Flame] = Flicker(2),
    });

    static SkeletonAnimation Flutter() => Completed("walk", .8f, new()
    {
        [Joint.Root] = Swing(1, new(0, Turn: -3), new(0, Y: 18, Turn: 3)),
        [Joint.Shadow] = Swing(1, Sized(0, 1), Sized(0, .82f)),
        [Joint.RightWing] = Rock(3, -26, 20),
        [Joint.RightArm] = Rock(1, -8, 16),
        [Joint.Flame] = Flicker(2),
    });

    /// <summary>
    /// Draws back until .3 and lunges furthest at .48, about .22 s in. Squash takes no X, so the
    /// shift is added to its result.
    /// </summary>
    static SkeletonAnimation Attack() => new("attack", .45f, new()
    {
        [Joint.Root] =
        [
            new(0), Squash(.3f, .1f, turn: 9) with { X = -8 }, Squash(.48f, -.1f, 10, -13) with { X = 20 }, Squash(.72f, .06f, turn: -3),
            new(1),
        ],
        [Joint.RightArm] = [new(0), new(.3f, Turn: 28), new(.48f, Turn: -38), new(1)],
        [Joint.LeftArm] = [new(0), new(.3f, Turn: 8), new(.5f, Turn: -26), new(1)],
        [Joint.RightWing] = [new(0), new(.3f, Turn: 30), new(.5f, Turn: -34), new(1)],
        [Joint.LeftWing] = [new(0), new(.3f, Turn: -30), new(.5f, Turn: 34), new(1)],
        [Joint.Hat] = [new(.3f), new(.56f, Y: 8, Turn: 6), new(.9f)],
        [Joint.Flame] = [Sized(.2f, 1), Sized(.5f, 1.3f), Sized(1, 1)],
    });

    static SkeletonAnimation Hit() => Completed("hit", .24f, new()
    {
        [Joint.Root] = [new(0), Squash(.25f, .15f, turn: 8), Squash(.66f, -.04f, turn: -2), new(1)],
        [Joint.Eyes] = [new(0), Shut(.12f), Shut(.8f), new(1)],
        [Joint.Hat] = [new(0), new(.4f, Y: 16, Turn: -6), new(1)],
        [Joint.RightArm] = [new(0), new(.3f, Turn: 16), new(1)],
        [Joint.RightWing] = [new(0), new(.3f, Turn: 26), new(1)],
    });

    /// <summary>
    /// Unlike the other motions, this one doesn't return to rest: the figure ends 1.7 times as
    /// wide, .3 times as tall and transparent.
    /// </summary>
    static SkeletonAnimation Die() => Completed("die", .5f, new()
    {
        [Joint.Root] = [new(0), Squash(.3f, -.18f, 26, 8), Squash(.66f, .42f), Squash(1, .7f) with { Alpha = 0 }],
        [Joint.Shadow] = [Sized(.6f, 1), Sized(1, .5f, alpha: 0)],
        [Joint.Eyes] = [new(0), Shut(.1f)],
        [Joint.Hat] = [new(0), new(.7f, X: 24, Y: 70, Turn: -28)],
        [Joint.RightArm] = [new(0), new(.3f, Turn: 24)],
        [Joint.RightWing] = [new(0), new(.4f, Turn: 44)],
    });

    static SkeletonAnimation Cheer() => Completed("cheer", .9f, new()
    {
        [Joint.Root] = [new(0), Squash(.14f, .12f), Squash(.38f, -.07f, y: 44), Squash(.6f, .1f), new(.78f), new(1)],
        [Joint.Shadow] = [Sized(.14f, 1), Sized(.38f, .78f), Sized(.6f, 1)],
        [Joint.Hat] = [new(.2f), new(.5f, Y: 16, Turn: 5), new(.7f)],
        [Joint.Tail] = Rock(3, -10, 14),
        [Joint.RightArm] = [new(0), new(.36f, Turn: 58), new(.6f, Turn: 40), new(1)],
        [Joint.RightWing] = Rock(3, -12, 34),
    });

    static SkeletonAnimation Dazed() => Completed("dazed", 1.8f, new()
    {
        [Joint.Root] = Swing(1, Squash(0, .07f, turn: -5), Squash(0, .07f, turn: 5)),
        [Joint.Head] = [new(0), new(.25f, Y: -5, Turn: -9), new(.75f, Y: -5, Turn: 9), new(1)],
        [Joint.Eyes] = [Shut(0), Shut(1)],
        [Joint.RightArm] = Rock(1, -8, 4),
    });

    /// <summary>
    /// Alpha 0 is what hides the open eyes and, through Completed, shows the shut ones.
    /// </summary>
    static PoseKey Shut(float at) => new(at, ScaleY: .4f, Alpha: 0);

    static PoseKey[] Flicker(int times) => Swing(times, Squash(0, .05f, turn: -4), Squash(0, -.09f, turn: 4));

    /// <summary>An animation in which the left arm and wing do as the right ones, and the shut eyes show as the open ones go.</summary>
    static SkeletonAnimation Completed(string name, float seconds, Dictionary<string, PoseKey[]> keys)
    {
        // Replaces left keys that the table already holds, so a motion with a left side of its own
        // must not come through here. Without right keys nothing is added.
        if (keys.TryGetValue(Joint.RightArm, out var arm)) keys[Joint.LeftArm] = arm.Mirrored();
        if (keys.TryGetValue(Joint.RightWing, out var wing)) keys[Joint.LeftWing] = wing.Mirrored();
        // Only moment and alpha carry over, so the shut eyes aren't flattened with the open ones:
        // a key of Shut, with alpha 0, becomes alpha 1 here.
        if (keys.TryGetValue(Joint.Eyes, out var eyes))
            keys[Joint.ShutEyes] = [.. eyes.Select(key => new PoseKey(key.At, Alpha: 1 - key.Alpha))];
        return new SkeletonAnimation(name, seconds, keys);
    }
}
