using Pip.Engine;

namespace Pip.Content.Figures;

/// <summary>Short ways to write the keys of a motion. Unlike in drawings, y points up and turns are anticlockwise.</summary>
static class Keys
{
    /// <summary>Flatter and wider by a share, or taller and thinner when it is negative.</summary>
    public static PoseKey Squash(float at, float share, float y = 0, float turn = 0) =>
        new(at, Y: y, Turn: turn, ScaleX: 1 + share, ScaleY: 1 - share);

    public static PoseKey Sized(float at, float scale, float alpha = 1, float x = 0, float y = 0) =>
        new(at, x, y, ScaleX: scale, ScaleY: scale, Alpha: alpha);

    /// <summary>From one pose to another and back, several times; the poses' own moments don't count.</summary>
    public static PoseKey[] Swing(int times, PoseKey from, PoseKey to) =>
        [.. Enumerable.Range(0, times * 2 + 1).Select(step => (step % 2 == 0 ? from : to) with { At = step / (times * 2f) })];

    public static PoseKey[] Rock(int times, float from, float to) => Swing(times, new(0, Turn: from), new(0, Turn: to));

    /// <summary>The same motion for the other side of the body.</summary>
    public static PoseKey[] Mirrored(this PoseKey[] keys) => [.. keys.Select(key => key with { X = -key.X, Turn = -key.Turn })];
}
