using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>What stands round Pip on the start screen, measured from the screen's upper left corner.</summary>
static class StartScene
{
    static readonly (string Picture, float X, float Y, float Size, float Angle)[] Things =
    [
        ("axe", 208, 890, 240, -24), ("potion", 372, 770, 150, -14), ("diamond", 534, 744, 120, 8), ("wand", 716, 770, 190, 6),
        ("boomerang", 892, 850, 180, 24), ("apple", 96, 1030, 120, -10), ("ring", 800, 974, 108, 14), ("cookie", 262, 1070, 100, 12),
        ("coin", 456, 856, 70, 0), ("coin", 612, 836, 56, 0), ("coin", 60, 790, 60, 0),
    ];

    public static void Wood(SKCanvas c)
    {
        c.Put(160, 1330, 1.25f, 50, c => c.Pine(Hue.Needle));
        c.Put(40, 1390, 1.55f, 50, c => c.Pine(Hue.Needle));
        c.Put(1010, 1370, 1.6f, 60, c => c.Tree(Hue.Leaf));
        c.Put(870, 1340, 1, 58, c => c.Bush(Hue.Leaf));
        c.Put(50, 1470, 1.1f, 50, c => c.Rock(Hue.Stone));
    }

    /// <summary>The wood with the monsters that peep out of it.</summary>
    public static void Crowd(SKCanvas c)
    {
        Wood(c);
        c.At(920, 1200, c => new Flitter().Assemble().Paint(c, without: Joint.Shadow), turn: 8);
        c.At(206, 1540, new Jelly().Paint, 1.4f, -4);
        c.At(878, 1556, new Capling().Paint, 1.35f, 3);
    }

    /// <summary>What the backpack holds, bursting out over Pip's head.</summary>
    public static void Treasure(SKCanvas c)
    {
        foreach (var (picture, x, y, size, angle) in Things) c.Picture(picture, SKRect.Create(x - size / 2, y - size / 2, size, size), 6, angle);
    }
}
