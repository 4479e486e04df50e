using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A cinder so hot that it burns blue. It has earned its fork.</summary>
sealed class Blazer() : Cinder("blazer", new SKColor(0xFF7350B8), Tone.Blue.Light(.15f), new SKColor(0xFFE2F8FF))
{
    protected override void Build(Rig rig)
    {
        rig.Add(Joint.Pack, -72, -46, c => c.At(-72, -46, Fork, turn: -10));
        base.Build(rig);
    }

    static void Fork(SKCanvas c)
    {
        c.Rod("M0 40 V-104 M-17 -100 Q-19 -70 0 -70 Q19 -70 17 -100", Tone.Gold, 6, 4);
        foreach (var (x, y) in new[] { (-17, -98), (0, -106), (17, -98) })
            c.Shape(Draw.Poly(1, x - 6, y, x, y - 15, x + 6, y), Tone.Gold, 3, 0);
    }
}
