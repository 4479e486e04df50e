/*
 * Makes the card frames, the rayed scenes and a speech bubble with its tail to the left. Card and
 * Scene take a colour per name, and cards can stretch while scenes scale as a whole.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>The cards on which skills and items are offered, the frame of a comic's picture, and a bubble of speech.</summary>
sealed class OfferCardMaker : KitMaker
{
    const int TailLength = 52;

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Card("common", Tone.Grey),
        Card("legendary", Tone.Gold),
        Card("mythic", Tone.Red),
        Card("wood", Tone.Wood),
        Card("plum", Tone.Purple.Dark(.45f)),
        Card("sky", Tone.Blue.Light(.6f)),
        Card("meadow", Tone.Green.Light(.45f)),
        Card("sand", Tone.Sand),
        Scene("common", Tone.Grey, twinkles: 0),
        Scene("legendary", Tone.Gold, twinkles: 2),
        Scene("mythic", Tone.Red, twinkles: 4),
        Scene("plum", Tone.Purple.Dark(.2f), twinkles: 0),
        Sliced("offer-speech", 240, 138, 56, Speech, overhang: TailLength + 10),
    ];

    static Recipe Card(string name, SKColor colour) =>
        Sliced($"offer-{name}", 320, 320, 48, (canvas, body) => canvas.SolidBox(body, 40, colour, ink: 8, relief: 9));

    /// <summary>Rays behind what a card shows; the better it is, the more they glitter.</summary>
    static Recipe Scene(string name, SKColor colour, int twinkles) => Whole($"offer-scene-{name}", 296, 264, (canvas, body) =>
    {
        // Fixed spots for a body of 296 by 264, used from the front: two twinkles take opposite
        // corners. The slice below allows 4 at most.
        SKPoint[] places = [new(36, 44), new(238, 214), new(246, 50), new(40, 206)];
        using var shape = Draw.Round(body.Grow(-4), 26);
        canvas.Plate(shape, colour, ink: 6);
        // Ends the clip before the outline is drawn, which would otherwise lose its outer half.
        using (new SKAutoCanvasRestore(canvas))
        {
            canvas.ClipPath(shape, antialias: true);
            canvas.FillShape(shape, colour.Fade(.6f));
            canvas.Rays(body.MidX, body.MidY, body.Width * .8f, Tone.White, strength: .75f);
        }
        // The tint and rays have covered the plate's own shading and edge, so both are drawn
        // again.
        canvas.Crescent(shape, -3, -5, colour.Dark(.35f).Fade(.7f));
        canvas.StrokeShape(shape, Tone.Ink, 6);
        // Every second twinkle loses 5 on each side, so sizes alternate between 44 and 34.
        foreach (var (index, place) in places[..twinkles].Index())
            canvas.Picture("twinkle white", SKRect.Create(place.X - 22, place.Y - 22, 44, 44).Grow(-5 * (index % 2)), ink: 3.5f);
    });

    static void Speech(SKCanvas canvas, SKRect body)
    {
        using var box = Draw.Round(body, 44);
        var (x, y) = (body.Left, body.Bottom);
        // The base lies 10 and 30 inside the box so that the shapes overlap. The tip is 52
        // outside, which the recipe's overhang of 62 has to hold.
        using var tail = Draw.Poly(6, x + 10, y - 56, x + 30, y - 14, x - TailLength, y - 8);
        // One joined outline keeps ink from running between box and tail.
        using var bubble = box.Op(tail, SKPathOp.Union);
        canvas.Solid(bubble, Tone.White, ink: 6, relief: 5);
    }
}
