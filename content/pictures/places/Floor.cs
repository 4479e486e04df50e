using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The patterns of the battlefields' grounds. They stay faint and without ink: the monsters must stand out from them.</summary>
static class Floor
{
    const int Width = BattleMap.Width, Height = BattleMap.Height, Top = BattleMap.GroundTop;

    public static void Chequered(this SKCanvas c, SKColor colour)
    {
        const int FieldWidth = 135, FieldHeight = 110;
        for (var row = 0; Top + row * FieldHeight < Height; row++)
            for (var column = row % 2; column * FieldWidth < Width; column += 2)
                c.FillBox(SKRect.Create(column * FieldWidth, Top + row * FieldHeight, FieldWidth, FieldHeight), 0, colour);
    }

    /// <summary>Stripes that run towards the camp, as a scythe leaves them.</summary>
    public static void Mown(this SKCanvas c, SKColor colour)
    {
        for (var x = 0; x < Width; x += 240) c.FillBox(SKRect.Create(x, Top, 120, Height), 0, colour);
    }

    /// <summary>Soft patches: moss, sunlight through leaves, drifts of snow.</summary>
    public static void Dappled(this SKCanvas c, SKColor colour, float size, int seed)
    {
        var random = new Random(seed);
        for (var y = Top + size / 2; y < Height; y += size * .9f)
        {
            using var patch = Brush.Puffs(0, 0, 50, -52, 12, 36, 54, 8, 40, 14, 30, 38, -20, -22, 34);
            using var restore = new SKAutoCanvasRestore(c);
            c.Translate(random.Next(Width), y);
            c.Scale(size / random.Next(45, 80) * (random.Next(2) * 2 - 1), size / 100);
            c.FillShape(patch, colour);
        }
    }

    /// <summary>Colours all below a wavy line that falls by <paramref name="slope"/> from left to right, and draws its crest.</summary>
    public static void Wave(this SKCanvas c, float y, float length, float slope, SKColor colour, SKColor crest)
    {
        using var shape = Draw.Path(path =>
        {
            path.MoveTo(-20, Height + 20);
            for (var x = -20; x <= Width + 20; x += 10)
                path.LineTo(x, y + slope * x / Width + length * .06f * MathF.Sin((x + y * 1.7f) / length * MathF.Tau));
            path.LineTo(Width + 20, Height + 20);
        });
        c.StrokeShape(shape, crest, 16);
        c.FillShape(shape, colour);
    }

    /// <summary>Still water or ice, 740 wide, round the origin.</summary>
    public static void Pool(this SKCanvas c, SKColor water, SKColor bank)
    {
        using var pool = Draw.Blob(-360, -80, -170, -220, 20, -160, 220, -190, 370, -40, 250, 170, -70, 220, -200, 130, -330, 90);
        c.StrokeShape(pool, bank, 36);
        c.FillShape(pool, water);
        c.Crescent(pool, 4, 14, water.Dark(.12f));
        c.Line("M-220 -20 l110 -110 M-170 10 l60 -60 M90 120 l130 -130 M170 110 l50 -50", Tone.White.Fade(.7f), 12);
    }

    /// <summary>A road of flagstones down the middle, with gaps towards its edges.</summary>
    public static void Paved(this SKCanvas c, SKColor stone)
    {
        var random = new Random(4);
        for (var row = 0; Top + row * 84 < Height; row++)
        {
            for (var x = Width / 2 - 300 + row % 2 * 60; x < Width / 2 + 240; x += 120)
            {
                if (Math.Abs(x + 60 - Width / 2) > 170 && random.Next(5) < 2) continue;
                var slab = SKRect.Create(x + random.Next(3, 9), Top + row * 84 + random.Next(3, 8), 108, 72);
                c.FillBox(slab.Shift(0, 5), 20, stone.Dark(.16f));
                c.FillBox(slab, 20, stone.Light(random.Next(3) * .04f));
            }
        }
    }

    /// <summary>Six-sided plates, between which shows what was painted before.</summary>
    public static void Plated(this SKCanvas c, SKColor stone)
    {
        const float Across = 216, Down = 138;
        var random = new Random(6);
        for (var row = 0; Top + (row - 1) * Down < Height; row++)
        {
            for (var x = row % 2 * Across / 2; x < Width + Across; x += Across)
            {
                using var plate = Draw.Poly(16, 0, -88, 104, -44, 104, 44, 0, 88, -104, 44, -104, -44);
                c.At(x, Top + row * Down, c =>
                {
                    c.FillShape(plate, stone.Light(random.Next(3) * .035f));
                    c.Crescent(plate, -3, -7, stone.Dark(.12f));
                }, turn: random.Next(-2, 3));
            }
        }
    }
}
