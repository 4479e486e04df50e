/*
 * Paints white effect sprites as recipes, each with a name, a size and a callback. Simple shapes
 * are painted by a lambda in the list, while Ring, Sparkle and Puff are methods of their own. No
 * state passes from one picture to another.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>The pictures of effects. They are white, and whatever shows them gives them their colour.</summary>
sealed class SparkMaker : KitMaker
{
    static readonly SKColor White = SKColors.White;

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Whole("rays", 1024, 1024, (canvas, body) => canvas.Rays(body.MidX, body.MidY, body.Width / 2, White, strength: .5f)),
        Whole("glow", 256, 256, (canvas, body) => canvas.Glow(body.MidX, body.MidY, body.Width / 2, White)),
        Whole("ring", 256, 256, Ring),
        Whole("sparkle", 128, 128, Sparkle),
        Whole("puff", 128, 128, Puff),
        Whole("spark", 32, 32, (canvas, body) => canvas.FillBox(body.Grow(-2), 14, White)),
        Whole("confetti", 48, 48, (canvas, _) => canvas.FillBox(new(2, 13, 46, 35), 6, White)),
    ];

    static void Ring(SKCanvas canvas, SKRect body)
    {
        var clear = White.Fade(0);
        // The colours run from the centre outwards. White comes second to last, so the ring peaks
        // near the rim and fades out before the square's edge.
        SKColor[] outwards = [clear, clear, clear, clear, clear, White.Fade(.25f), White, clear];
        using var light = Draw.Spot(body.MidX, body.MidY, body.Width / 2, outwards);
        canvas.DrawRect(body, light);
    }

    static void Sparkle(SKCanvas canvas, SKRect body)
    {
        // The star's points lie 2 from each side of a 128 square, so its path must change with the
        // recipe's size.
        using var star = SKPath.ParseSvgPathData("M64 2 Q70 58 126 64 Q70 70 64 126 Q58 70 2 64 Q58 58 64 2Z");
        canvas.Glow(body.MidX, body.MidY, 48, White.Fade(.5f));
        canvas.FillShape(star, White);
    }

    static void Puff(SKCanvas canvas, SKRect body)
    {
        using var cloud = SKPath.ParseSvgPathData(
            "M34 40 A28 28 0 0 1 84 30 A26 26 0 0 1 106 74 A26 26 0 0 1 68 104 A26 26 0 0 1 26 86 A25 25 0 0 1 34 40Z");
        canvas.FillShape(cloud, White);
        // This steel shade gives the cloud some depth that plain white would not.
        canvas.Crescent(cloud, -8, -10, Tone.Steel);
    }
}
