/*
 * Lists the recipes for buttons, tabs, the toggle's knob and similar shapes, nearly all drawn with
 * Block. Button and RoundButton hand UpAndDown a function that it calls twice, so both states
 * share their measures and differ only in the pressed flag given to Block.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>Everything that is pressed. A button has a second picture, "name-pressed".</summary>
sealed class ButtonMaker : KitMaker
{
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        .. Button("button-primary", 148, radius: 36, lip: 14, Tone.Press, bezel: Tone.Gold),
        .. Button("button-secondary", 100, radius: 31, lip: 11, Tone.Quiet),
        .. Button("button-danger", 100, radius: 31, lip: 11, Tone.Red),
        .. Button("button-teal", 84, radius: 28, lip: 8, Tone.Teal),
        .. Button("button-square", 108, radius: 30, lip: 8, Tone.Quiet, ink: 5),
        .. RoundButton("button-round", 100, Tone.Quiet),
        .. RoundButton("button-round-red", 80, Tone.Red),
        Whole("button-plus", 64, 64, PlusButton),
        Sliced("button-cover", 108, 108, 30, (canvas, body) => canvas.FillBox(body, 30, Tone.Ink.Fade(.6f))),
        Sliced("tab", 160, 72, 30, (canvas, body) => canvas.Block(body, 22, Tone.Leather, lip: 8)),
        Sliced("tab-chosen", 160, 84, 30, (canvas, body) => canvas.Block(body, 22, Tone.Gold, lip: 8)),
        Sliced("menu-chosen", 216, 230, 42, (canvas, body) => canvas.Block(body, 34, Tone.Gold, lip: 8)),
        Whole("toggle-knob", 64, 64, (canvas, body) => canvas.Block(body, 32, Tone.Parchment, lip: 7, ink: 5), InkRoom),
    ];

    /// <summary>
    /// The slice border is radius plus lip, so that the rounded corners and the lip stay out of the
    /// part that stretches. For "button-primary" that is 36 + 14 = 50 on each side, which leaves 60
    /// of the 160 between.
    /// </summary>
    static IEnumerable<Recipe> Button(string name, int height, int radius, int lip, SKColor colour, float ink = 6, SKColor? bezel = null) =>
        UpAndDown(name, (picture, pressed) =>
            Sliced(picture, 160, height, radius + lip, (canvas, body) => canvas.Block(body, radius, colour, lip, pressed, ink, bezel)));

    /// <summary>
    /// Half the size as radius makes a circle, and the lip grows with it: 8 for size 100, 6.4 for
    /// 80.
    /// </summary>
    static IEnumerable<Recipe> RoundButton(string name, int size, SKColor colour) =>
        UpAndDown(name, (picture, pressed) =>
            Whole(picture, size, size, (canvas, body) => canvas.Block(body, size / 2f, colour, size * .08f, pressed), InkRoom));

    static Recipe[] UpAndDown(string name, Func<string, bool, Recipe> recipe) => [recipe(name, false), recipe($"{name}-pressed", true)];

    static void PlusButton(SKCanvas canvas, SKRect body)
    {
        // Block returns the face without its lip, so the plus is centred on what looks like the
        // top of the key.
        var face = canvas.Block(body.Grow(-9).Shift(0, -3), 15, Tone.Teal, lip: 5, ink: 4.5f);
        canvas.Picture("plus white", face.Grow(-6), 3);
    }
}
