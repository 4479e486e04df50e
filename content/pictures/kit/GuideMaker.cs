/*
 * Draws a pointing hand and a glowing ring as kit pictures. The hand has fixed coordinates and
 * ignores its body, so a new size needs new paths too; the ring follows its body.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>What the guide points with.</summary>
sealed class GuideMaker : KitMaker
{
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Whole("guide-finger", 150, 190, (canvas, _) => Glove(canvas), InkRoom),
        Sliced("guide-ring", 120, 120, 44, Ring, overhang: 48),
    ];

    static void Glove(SKCanvas canvas)
    {
        using var hand = SKPath.ParseSvgPathData(
            "M24 20 A17 17 0 0 1 58 20 V62 A14 14 0 0 1 86 68 A14 14 0 0 1 113 76 A14 14 0 0 1 140 88 V118 Q140 146 122 160 H52 " +
            "Q30 146 6 110 A15 15 0 0 1 24 92Z");
        using var creases = SKPath.ParseSvgPathData("M58 62 V88 M86 68 V92 M113 76 V96 M24 92 V108");
        // Offset moves a path in place, so the shadow needs its own copy of the hand.
        using var shadow = new SKPath(hand);
        shadow.Offset(8, 12);
        canvas.FillShape(shadow, Tone.Dusk.Fade(.3f));
        canvas.Solid(hand, Tone.White, ink: 7, relief: 8);
        canvas.StrokeShape(creases, Tone.Ink, 6);
        canvas.SolidBox(new SKRect(44, 154, 130, 188), 12, Tone.Teal, ink: 7, relief: 5);
    }

    static void Ring(SKCanvas canvas, SKRect body)
    {
        using var rim = Draw.Round(body, 32);
        // The halo spreads well past the body, hence the recipe's overhang of 48.
        canvas.Halo(rim, Tone.Sunlight, width: 34, softness: 10);
        canvas.StrokeShape(rim, Tone.Gold, 14);
        // Leaves (14 - 6) / 2 = 4 of gold on each side.
        canvas.StrokeShape(rim, Tone.White, 6);
    }
}
