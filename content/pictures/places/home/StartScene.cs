/*
 * Places the trees, the rock and the floating treasure of the start screen. Wood paints straight
 * onto a canvas, which its caller shifts to the strip it wants, while Treasure builds a diorama
 * with one moving part for each entry in Things. Both use the same screen coordinates, so the two
 * layers fit together.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>What stands round Pip on the start screen, measured from the screen's upper left corner.</summary>
static class StartScene
{
    static readonly (string Picture, float X, float Y, float Size, float Angle)[] Things =
    [
        ("axe", 208, 890, 240, -24), ("potion", 372, 770, 150, -14), ("diamond", 534, 744, 120, 8), ("wand", 730, 770, 190, 6),
        ("boomerang", 892, 850, 180, 24), ("apple", 96, 1030, 120, -10), ("ring", 800, 974, 108, 14), ("cookie", 262, 1070, 100, 12),
        ("coin", 456, 856, 70, 0), ("coin", 596, 842, 56, 0), ("coin", 60, 790, 60, 0),
    ];

    public static void Wood(SKCanvas c)
    {
        c.Put(160, 1330, 1.25f, 50, c => c.Pine(Hue.Needle));
        c.Put(40, 1390, 1.55f, 50, c => c.Pine(Hue.Needle));
        c.Put(1010, 1370, 1.6f, 60, c => c.Tree(Hue.Leaf));
        c.Put(50, 1470, 1.1f, 50, c => c.Rock(Hue.Stone));
    }

    /// <summary>What the backpack holds, floating over Pip's head.</summary>
    public static Diorama Treasure()
    {
        var diorama = new Diorama();
        foreach (var (index, (picture, x, y, size, angle)) in Things.Index())
        {
            // Neighbours swing opposite ways. The potion, index 1, goes from 8 above its place at
            // -4 degrees to 8 below at 4.
            var sway = index % 2 == 0 ? 4 : -4;
            // The index keeps the three coins apart by name: coin 8, coin 9 and coin 10.
            diorama.Moving($"{picture} {index}", x, y, c => c.Picture(picture, SKRect.Create(-size / 2, -size / 2, size, size), 6, angle),
                Keys.Swing(4 + index % 3, new(0, Y: 2 * sway, Turn: sway), new(0, Y: -2 * sway, Turn: -sway)));
        }
        return diorama;
    }
}
