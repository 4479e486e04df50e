/*
 * Makes each pouch from one recipe that differs only in name and felt, painted in layers from
 * shadow to seam.
 */
using System.Numerics;
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The three felt pouches that hold the attributes. They stretch only downwards, so their stitches keep their length.</summary>
sealed class PouchMaker : RoomMaker
{
    const int Width = 884, Height = 150, Flap = 74;

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Pouch("red", Tone.Red), Pouch("blue", Tone.Blue.Dark(.1f)), Pouch("teal", Tone.Teal),
        Sliced("pouch-label", 80, 82, 24, (c, body) => c.SolidBox(body.Grow(-2), 18, Tone.Parchment, ink: 3, relief: 4)),
    ];

    /// <summary>
    /// The border holds 112 and 56 of the 182 units of height, margins included, so only 14
    /// stretch. The 112 has room for margin, flap and flap shadow, 16 + 74 + 12 = 102; a deeper
    /// flap needs a larger border.
    /// </summary>
    static Recipe Pouch(string name, SKColor felt) => Body($"pouch-{name}", Width, Height, (c, body) =>
    {
        c.FillBox(body.Grow(5).Shift(0, 8), 36, Tone.Ink.Fade(.22f));
        c.FillBox(body.Grow(6), 38, Tone.Ink);
        c.FillBox(body, 32, felt.Dark(.3f));
        var flap = body with { Bottom = body.Top + Flap };
        c.FillBox(flap.Shift(0, 12), 30, Tone.Ink.Fade(.3f));
        c.Box(flap, 30, felt);
        c.Seam(Draw.Round(flap.Grow(-11), 20), felt);
    }) with
    { Border = new Vector4(0, 56, 0, 112) };
}
