/*
 * Makes two pictures: the felt banner, and the stitched patch that marks a place for one badge.
 * Both take their shade from Felt, so the patch looks sunk into the cloth.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The felt banner on which the skills of a run are sewn as badges.</summary>
sealed class BadgeBannerMaker : RoomMaker
{
    /// <summary>From one badge to the next.</summary>
    const int Pitch = 160;

    static readonly SKColor Felt = Tone.Teal.Dark(.3f);

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Standing("badge-banner", 940, 1060, below: 1020, Banner),
        new("rooms/badge-place.png", Pitch, Pitch, Place),
    ];

    /// <summary>It hangs from the origin.</summary>
    static void Banner(SKCanvas c)
    {
        // Moves the corners in by the inset: the lower right one goes from (430, 890) to (412,
        // 872) at 18. One shape thus serves shadow, cloth and seam.
        static SKPath Cloth(int inset) =>
            Draw.Poly(18, inset - 430, inset, 430 - inset, inset, 430 - inset, 890 - inset, 0, 985 - inset, inset - 430, 890 - inset);

        c.At(6, 14, c => c.Shape(Cloth(0), Tone.Ink.Fade(.2f), 0, 0));
        c.Marked(Cloth(0), Felt, () => c.Glow(0, 300, 620, Tone.Teal.Fade(.6f)), ink: 7);
        c.Seam(Cloth(18), Felt);
        c.Stars(-32, 880, 1, 64);
        c.BothSides(() =>
        {
            c.Rod("M416 894 V930", Tone.Gold, 7);
            c.Shape(Draw.Poly(8, 404, 934, 428, 934, 440, 996, 392, 996), Tone.Gold);
            c.Ball(416, 932, 15, 15, Tone.Gold);
        });
        // The pole comes last but for its knobs, and hides the cloth's top edge.
        Plank(c, new(-440, -18, 440, 18), Tone.Wood, 16);
        c.BothSides(() => c.Ball(438, 0, 25, 25, Tone.Gold, 6));
    }

    static void Place(SKCanvas c)
    {
        // Leaves 124 of the 160, so neighbours at one Pitch have 36 between them.
        var patch = SKRect.Create(Pitch, Pitch).Grow(-18);
        c.FillBox(patch, 24, Felt.Dark(.3f).Fade(.55f));
        // Pen and dashes hold native Skia memory, and are let go only after the drawing at the
        // end.
        using var stitches = Draw.Pen(Tone.Teal.Light(.3f).Fade(.55f), 4);
        using var dashes = SKPathEffect.CreateDash([12, 12], 0);
        stitches.PathEffect = dashes;
        c.DrawRoundRect(patch, 24, 24, stitches);
    }
}
