using Pip.Engine;
using SkiaSharp;
using static Pip.Content.Figures.Keys;

namespace Pip.Content.Figures;

/// <summary>One whom the player can be. In battle he is seen from behind, with the backpack on, and he can fall.</summary>
abstract class Hero(string name) : Adventurer(name)
{
    public override SkeletonAnimation[] Animations => [.. base.Animations, Fall];

    static SkeletonAnimation Fall => new("fall", .6f, new()
    {
        [Joint.Root] =
        [
            new(0), Squash(.25f, -.12f, 30, -14), new(.65f, X: 90, Y: 50, Turn: 88), new(.82f, X: 96, Y: 66, Turn: 80),
            new(1, X: 100, Y: 50, Turn: 86),
        ],
        [Joint.Shadow] = [new(0), new(.65f, ScaleX: 1.8f)],
        [Joint.RightArm] = [new(0), new(.6f, Turn: 50)],
    });

    public Rig AssembleFromBehind() => Assemble(BuildBack);

    protected abstract void BuildBack(Rig rig);

    /// <summary>A backpack of ordinary size, with a blanket rolled up on it.</summary>
    protected static void Knapsack(Rig rig, SKColor blanket) => rig.Add(Joint.Pack, 0, -100, c => c.At(0, -70, c =>
    {
        c.Box(new(-62, -62, 62, 62), 30, Tone.Leather, 8);
        c.Box(new(-76, -90, 76, -54), 18, blanket, 8);
        c.Rod("M-44 -89 V-55 M44 -89 V-55", Tone.Wood, 7, 4.5f);
        Flap(c);
    }, .7f));

    /// <summary>The outer side of a backpack.</summary>
    protected static void Flap(SKCanvas c)
    {
        c.Shape(Draw.Blob(-60, -48, 0, -56, 60, -48, 58, -8, 30, 8, 0, 12, -30, 8, -58, -8), Tone.Wood, 5, 7);
        c.Box(new(-40, 20, 40, 54), 10, Tone.Wood);
        c.Box(new(-9, -8, 9, 30), 5, Tone.Red, 4);
        c.Box(new(-13, 6, 13, 24), 5, Tone.Gold, 4);
    }
}
