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
        Sliced("offer-speech", 240, 138, 56, Speech, overhang: TailLength + 10),
    ];

    static Recipe Card(string name, SKColor colour) =>
        Sliced($"offer-{name}", 320, 320, 48, (canvas, body) => canvas.SolidBox(body, 40, colour, ink: 8, relief: 9));

    static void Speech(SKCanvas canvas, SKRect body)
    {
        using var box = Draw.Round(body, 44);
        var (x, y) = (body.Left, body.Bottom);
        using var tail = Draw.Poly(6, x + 10, y - 56, x + 30, y - 14, x - TailLength, y - 8);
        using var bubble = box.Op(tail, SKPathOp.Union);
        canvas.Solid(bubble, Tone.White, ink: 6, relief: 5);
    }
}
