using Pip.Content.Figures;
using Pip.Engine;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>A scene of layers. It is stored as a skeleton whose one animation, twelve seconds long, moves the small things in it.</summary>
sealed class Diorama
{
    const float Seconds = 12;

    readonly Dictionary<string, PoseKey[]> keys = [];

    public Rig Rig { get; } = new();

    public PackedRig Pack(string path) => new(path, Rig, sharpness: 1, [new SkeletonAnimation("wait", Seconds, keys)]);

    /// <summary>Adds a layer that doesn't move. It shares the picture of the layer behind it when that is still, too.</summary>
    public void Still(Action<SKCanvas> paint)
    {
        if (Rig.Parts is [.., var last] && !keys.ContainsKey(last.Name)) Rig.PaintOnLast(paint);
        else Rig.Add($"layer {Rig.Parts.Count}", 0, 0, paint);
    }

    /// <summary>Adds something that is drawn round the origin, put at x and y, and moved about that point.</summary>
    public void Moving(string name, float x, float y, Action<SKCanvas> paint, PoseKey[] motion)
    {
        Rig.Add(name, x, y, c => c.At(x, y, paint));
        keys[name] = motion;
    }

    /// <summary>
    /// Keys for smoke and snow: it swells, travels and shrinks away, several times over. The phase, from 0 to 1, sets several apart.
    /// </summary>
    public static PoseKey[] Drift(int times, float phase, float x, float y, float growth = 0)
    {
        const int Steps = 10;
        return [.. Enumerable.Range(0, times * Steps + 1).Select(step =>
        {
            // The first and the last step of a journey are unseen, which hides the way back.
            var age = (step + (int)(phase * Steps)) % Steps / (Steps - 1f);
            var size = Math.Min(1, 3 * Math.Min(age, 1 - age)) * (1 + growth * age);
            return Keys.Sized(step / (float)(times * Steps), size, x: x * age, y: y * age) with { Even = true };
        })];
    }
}
