using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>
/// A battlefield from straight above, 60 units to a metre: nothing gets smaller with distance, lower things stand in front.
/// </summary>
static class BattleMap
{
    // It goes on below the screen, as it lies higher in the night, when the camp shows above the backpack.
    public const int Width = 1080, Height = 2920, GroundTop = 330, HeroY = 1532;

    const float FenceY = 1320;

    public static void Paint(SKCanvas c, Place place)
    {
        c.Clear(place.Ground);
        place.Pattern(c);
        using (var shade = Draw.Down(GroundTop, GroundTop + 150, place.Ground.Dark(.2f), place.Ground.Fade(0)))
            c.DrawRect(0, GroundTop, Width, 150, shade);
        Litter(c, place);
        using (var far = Draw.Down(0, GroundTop, place.Distance.Dark(.25f), place.Distance))
            c.DrawRect(0, 0, Width, GroundTop, far);
        c.At(0, GroundTop, place.Horizon);
        Wayside(c, place.Wayside);
        Camp(c, place.Trodden);
        Daylight(c);
    }

    /// <summary>Closes the far end with one thing after another; the drawing is told which one it is.</summary>
    public static void Row(this SKCanvas c, float firstX, float apart, float y, float scale, Action<SKCanvas, int> thing)
    {
        for (var i = 0; firstX + (i - 1) * apart < Width; i++) c.At(firstX + i * apart, y, c => thing(c, i), scale);
    }

    /// <summary>A far hill that stands on the origin.</summary>
    public static void Knoll(this SKCanvas c, float halfWidth, float height, SKColor colour)
    {
        using var fill = Draw.Fill(colour);
        c.DrawArc(new SKRect(-halfWidth, -height, halfWidth, height), 180, 180, useCenter: true, fill);
    }

    // Painted in, as a layer over the whole screen would cost as much as the map itself in every frame.
    static void Daylight(SKCanvas c)
    {
        var warm = new SKColor(0xFFFFB84A).Fade(.55f);
        using var sun = Draw.Spot(120, 200, 1300, warm, warm.Fade(0));
        sun.BlendMode = SKBlendMode.SoftLight;
        c.DrawPaint(sun);
        using var dusk = Draw.Spot(Width / 2f, 960, 1300, SKColors.White, SKColors.White, new(0xFFB4AEDC));
        dusk.BlendMode = SKBlendMode.Multiply;
        c.DrawPaint(dusk);
    }

    static void Litter(SKCanvas c, Place place)
    {
        var random = new Random(9);
        for (var i = 0; i < 72; i++)
        {
            float x = 80 + random.Next(920), y = GroundTop + 70 + i * 35;
            var inCamp = y is > FenceY - 60 and < HeroY + 130;
            if (!inCamp) c.At(x, y, c => place.Litter(c, i));
        }
    }

    static void Wayside(SKCanvas c, Action<SKCanvas>[] things)
    {
        (float X, float Y)[] spots =
            [(22, 470), (1060, 520), (18, 690), (1062, 740), (1058, 950), (20, 930), (24, 1140), (1062, 1160), (1050, 1720)];
        for (var i = 0; i < spots.Length; i++) c.Put(spots[i].X, spots[i].Y, .95f, 58, things[i % things.Length]);
    }

    static void Camp(SKCanvas c, SKColor trodden) => c.At(Width / 2f, HeroY, c =>
    {
        using var soil = Draw.Blob(-390, -60, -190, -88, 0, -112, 210, -92, 390, -62, 460, 20, 220, 78, 0, 90, -240, 76, -460, 20);
        c.FillShape(soil, trodden);
        c.Crescent(soil, -4, -8, trodden.Dark(.16f));
        foreach (var (x, y) in new[] { (-300, 34), (-270, 46), (150, 44), (230, -48), (-90, -70) }) c.Dot(x, y, 11, 6, trodden.Dark(.12f));
    });
}
