/*
 * Lists the recipes for life bars, the skill tray and the skill plates. The three plate pictures
 * go through OnPlate, which gives them the same body and margin, so that they cover each other
 * exactly when laid on one spot.
 */
using System.Numerics;
using SkiaSharp;

namespace Pip.Content;

/// <summary>The small life bars and the skill bar. They lie on the effects' sheet, as a hundred bars must be one call.</summary>
sealed class BattleHudMaker : PictureMaker
{
    /// <summary>
    /// The margin must hold all that is painted outside the plate; the halo's line alone reaches 12
    /// of the 24.
    /// </summary>
    const int PlateWidth = 178, PlateHeight = 164, PlateRadius = 34, Room = 24;

    protected override IEnumerable<string> OwnInputs => ["pictures/effects/BattleHudMaker.cs"];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        new("effects/life-groove.png", 40, 20, LifeGroove) { Border = new(10, 0, 10, 0) },
        new("effects/life-fill.png", 32, 12, c => c.FillBox(new(0, 0, 32, 12), 6, SKColors.White)) { Border = new(6, 0, 6, 0) },
        new("effects/life-lost.png", 176, 44, c => c.FillBox(new(0, 0, 176, 44), 22, Tone.White)) { Border = new(22, 21, 22, 21) },
        new("effects/skill-tray.png", 674, 240, c => c.Leather(new(12, 10, 662, 226), 40, Tone.Leather))
        {
            // The leather starts at 12 and its corner ends at 12 + 40 = 52, so 72 keeps the
            // rounding out of the stretched middle.
            Border = new Vector4(72, 0, 72, 0),
            Overhang = 12,
        },
        OnPlate("skill-plate", (c, plate) => c.Plate(plate, Tone.Sand, ink: 6)),
        OnPlate("skill-ready", Ready),
        OnPlate("skill-cover", (c, plate) => c.FillShape(plate, Tone.Dusk.Fade(.5f))),
    ];

    static Recipe OnPlate(string name, Action<SKCanvas, SKPath> paint) =>
        Recipe.Around($"effects/{name}.png", PlateWidth, PlateHeight, Room, (c, body) =>
        {
            // The shape is disposed of after painting, so a painter must not keep it.
            using var plate = Draw.Round(body, PlateRadius);
            paint(c, plate);
        });

    static void LifeGroove(SKCanvas c)
    {
        c.FillBox(new(0, 0, 40, 20), 10, Tone.Ink);
        // An inset of 4 leaves 32 by 12, the size and rounding of life-fill.
        c.FillBox(new(4, 4, 36, 16), 6, Tone.Deep);
    }

    static void Ready(SKCanvas c, SKPath plate)
    {
        // The halo comes first, as the plate then hides the inner half of its line.
        c.Halo(plate, Tone.Sunlight, width: 24, softness: 5);
        c.Plate(plate, Tone.Gold, ink: 6);
    }
}
