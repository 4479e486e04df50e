/*
 * Lists the recipes for sunken widgets such as grooves, pills, switches and fields. Small helpers
 * fix the shape of a family, so a row in the list gives just a name, a colour and sometimes a
 * height. The drawing runs in each recipe's callback, mostly through Kit.Groove.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>What is sunk into its ground: pills, bars, switches and fields.</summary>
sealed class GrooveMaker : KitMaker
{
    const int BarHeight = 44;

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Sliced("groove", 120, 100, 36, (canvas, body) => canvas.Groove(body, 32)),
        CapsuleGroove("pill", 58, Tone.Deep),
        CapsuleGroove("hint", 80, Tone.Deep.Fade(.94f)),
        CapsuleGroove("toggle-on", 60, Tone.Green.Dark(.12f)),
        CapsuleGroove("toggle-off", 60, Tone.Grey.Dark(.25f)),
        CapsuleGroove("bar", BarHeight, Tone.Deep),
        BarFill("red", Tone.Red),
        BarFill("teal", Tone.Teal),
        BarFill("gold", Tone.Gold),
        BarFill("green", Tone.Green),
        Field("field", Tone.Sand.Light(.35f)),
        Field("list", Tone.Parchment),
        Sliced("field-focused", 96, 76, 26, FocusedField),
        Whole("field-arrow", 76, 76, (canvas, body) => canvas.Picture("play-button leather", body, ink: 6, angle: 90)),
    ];

    static Recipe CapsuleGroove(string name, int height, SKColor colour) =>
        Capsule(name, height, (canvas, body, radius) => canvas.Groove(body, radius, colour));

    /// <summary>
    /// Shares BarHeight with the groove "bar", so the fill matches its body. Without ink or
    /// overhang the border is 44 / 2 = 22 at the ends.
    /// </summary>
    static Recipe BarFill(string name, SKColor colour) =>
        Capsule($"bar-{name}", BarHeight, (canvas, body, radius) => canvas.SolidBox(body, radius, colour, ink: 0), overhang: 0);

    static Recipe Field(string name, SKColor colour) => Sliced(name, 96, 76, 26, (canvas, body) => canvas.Groove(body, 20, colour));

    static void FocusedField(SKCanvas canvas, SKRect body)
    {
        canvas.Groove(body, 20, Tone.White);
        // The 5 wide line is centred 5 inside the edge, so it covers 2.5 to 7.5 and stays clear of
        // the ink.
        canvas.StrokeBox(body.Grow(-5), 16, Tone.Teal, 5);
    }
}
