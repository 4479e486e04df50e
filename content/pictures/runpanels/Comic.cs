/*
 * Draws explanations of packing, merging and throwing as rigs with one looping animation each, and
 * a still picture of a new cell. Each moving method adds named parts to a Rig, makes keys under
 * the same names and hands both to Pack, so a part and its keys must be renamed together. Packing
 * and Merging share the carried dagger and hand of AddCarried and the movement of Carrying. Item,
 * Backpack and Arrow paint round their own origin and are moved into place by the caller.
 */
using Pip.Content.Figures;
using Pip.Engine;
using SkiaSharp;
using static Pip.Content.Figures.Keys;

namespace Pip.Content.RunPanels;

/// <summary>Little pictures of the backpack that explain it. Each lies round the origin.</summary>
static class Comic
{
    /// <summary>
    /// The length of one loop. The times in the keys are shares of it, from 0 to 1.
    /// </summary>
    const float Seconds = 2.6f;
    /// <summary>
    /// A whole number that has to stay even, since Cell / 2 is also reckoned in whole numbers to
    /// find the cells' middles.
    /// </summary>
    const int Cell = 132;

    /// <summary>A hand carries an item from the box into a cell.</summary>
    public static PackedRig Packing(string path)
    {
        var rig = new Rig();
        rig.Add("ground", 0, 0, c =>
        {
            c.Box(new(-380, -90, -170, 90), 18, Tone.Wood, 6);
            c.Groove(new(-362, -72, -188, 72), 10, Tone.Hide);
            Arrow(c, -100);
            c.At(180, 0, c => Backpack(c, 2));
            c.At(180 + Cell / 2, 0, c => Item(c, "apple", 1));
        });
        AddCarried(rig, -275);
        // From the box at -275 to the left cell's middle at 180 - 66 = 114 makes 389. The right
        // cell already holds the apple.
        return Pack(path, rig, Carrying(275 + 180 - Cell / 2, isUsedUp: false));
    }

    /// <summary>A hand carries an item onto its like, and they become one of the next level.</summary>
    public static PackedRig Merging(string path)
    {
        var rig = new Rig();
        rig.Add("ground", 0, 0, c =>
        {
            c.At(-325, 0, c => Item(c, "dagger", 1));
            c.Picture("plus white", SKRect.Create(-240, -28, 56, 56), 6);
            c.At(-100, 0, c => Item(c, "dagger", 1));
            Arrow(c, 60);
        });
        rig.Add("rays", 260, 0, c => c.Rays(260, 0, 170, Tone.Gold, .9f));
        rig.Add("merged", 260, 0, c => c.At(260, 0, c => Item(c, "dagger", 2), 1.35f));
        AddCarried(rig, -325);
        // From -325 to the like dagger at -100. Used up, the carried one fades out there.
        var keys = Carrying(225, isUsedUp: true);
        // The merged dagger is in sight from the start. It swells to 1.25 at .63, just after the
        // carried one has gone at .57, and is back at its size by .75.
        keys["merged"] = [Sized(0, 1), Sized(.55f, 1), Sized(.63f, 1.25f), Sized(.75f, 1)];
        keys["rays"] = [new(0, Even: true), new(1, Turn: -360 / 7f)];
        return Pack(path, rig, keys);
    }

    /// <summary>Daggers that fly from the left to the right.</summary>
    public static PackedRig Throwing(string path)
    {
        var rig = new Rig();
        Dictionary<string, PoseKey[]> keys = [];
        for (var i = 0; i < 3; i++)
        {
            // Each flight takes .33 of the loop and they start at 0, 1/3 and 2/3. One ends as the
            // next begins, and the last ends at .997, still within the loop.
            var start = i / 3f;
            rig.Add($"dagger {i}", -190, 0, c => c.Picture("dagger", SKRect.Create(-235, -45, 90, 90)));
            keys[$"dagger {i}"] =
            [
                new(start, Alpha: 0, Even: true), new(start + .02f, X: 24, Y: 10, Turn: -40, Even: true),
                new(start + .16f, X: 200, Y: 60, Turn: -340, Even: true), new(start + .3f, X: 370, Turn: -640, Even: true),
                new(start + .33f, X: 380, Turn: -660, Alpha: 0),
            ];
        }
        return Pack(path, rig, keys);
    }

    /// <summary>A backpack, and the cell that it could gain.</summary>
    public static void NewCell(SKCanvas c) => c.At(0, 0, c =>
    {
        c.Rays(Cell + 10, 0, 135, Tone.Gold, .9f);
        // The two cells have their middles at -76 - 66 = -142 and -76 + 66 = -10, where the dagger
        // and the apple are put. The leather ends at 84, so the green cell, whose left side is at
        // 90, stands clear of it.
        c.At(-Cell / 2 - 10, 0, c => Backpack(c, 2));
        c.At(-Cell - 10, 0, c => Item(c, "dagger", 1));
        c.At(-10, 0, c => Item(c, "apple", 1));
        c.At(Cell + 16, -8, c =>
        {
            c.Box(new(-58, -58, 58, 58), 18, Tone.Green);
            c.Picture("plus white", new(-32, -32, 32, 32), 5);
        }, turn: 8);
    }, 1.3f);

    static PackedRig Pack(string path, Rig rig, Dictionary<string, PoseKey[]> keys) =>
        new(path, rig, sharpness: 1, [new SkeletonAnimation("wait", Seconds, keys)]);

    /// <summary>
    /// A rig's part is painted where it stands in the whole picture, and the place given beside its
    /// name is the point it turns and grows about. So x is needed twice, and for the hand too.
    /// </summary>
    static void AddCarried(Rig rig, float x)
    {
        rig.Add("item", x, 0, c => c.At(x, 0, c => Item(c, "dagger", 1)));
        rig.Add("hand", x, 0, c => c.Picture("hand", SKRect.Create(x + 6, 6, 100, 100), 5));
    }

    /// <summary>
    /// Distances count from where the parts start. The item is lifted by .18, arrives at .5 and is
    /// put down by .57; the hand fades away by .75. Both have alpha 0 at the loop's two ends, which
    /// hides their jump back to the start.
    /// </summary>
    static Dictionary<string, PoseKey[]> Carrying(float distance, bool isUsedUp) => new()
    {
        ["item"] =
        [
            Sized(0, 1, alpha: 0), Sized(.06f, 1), Sized(.18f, 1.1f), Sized(.5f, 1.1f, x: distance),
            Sized(.57f, 1, isUsedUp ? 0 : 1, distance), Sized(.92f, 1, isUsedUp ? 0 : 1, distance), Sized(1, 1, 0, distance),
        ],
        ["hand"] =
        [
            Sized(0, 1.2f, alpha: 0), Sized(.18f, 1), Sized(.5f, 1, x: distance), Sized(.6f, 1.1f, x: distance),
            Sized(.75f, 1.2f, alpha: 0, distance),
        ],
    };

    static void Backpack(SKCanvas c, int cells)
    {
        // Cells are laid out evenly round the origin: two of them start at -132 and 0. The leather
        // goes 28 further on each side, and its top at -94 covers the handle's ends at -90.
        var half = cells * Cell / 2f;
        c.Rod("M-44 -90 Q0 -150 44 -90", Tone.Hide, 14, 5);
        c.Leather(new(-half - 28, -Cell / 2f - 28, half + 28, Cell / 2f + 28), 34, Tone.Leather, seam: 14);
        for (var i = 0; i < cells; i++) c.Groove(SKRect.Create(i * Cell - half, -Cell / 2f, Cell, Cell).Grow(-6), 16, Tone.Hide);
    }

    /// <summary>
    /// The plate has the same colour at each level, and only the number of stars tells them apart.
    /// </summary>
    static void Item(SKCanvas c, string picture, int level)
    {
        using var plate = Draw.Round(new(-56, -56, 56, 56), 18);
        c.Plate(plate, Tone.Quality((int)BackpackItemQuality.Rare));
        c.Picture(picture, new(-42, -42, 42, 42));
        c.Stars(-52, 22, level, 30);
    }

    static void Arrow(SKCanvas c, float x) => c.At(x, 0, c =>
        c.Shape(Draw.Poly(6, -40, -16, 2, -16, 2, -40, 46, 0, 2, 40, 2, 16, -40, 16), Tone.Gold));
}
