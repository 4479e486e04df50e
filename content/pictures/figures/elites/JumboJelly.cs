using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A jelly that was meant for a birthday: strawberry, with cream and a cherry.</summary>
sealed class JumboJelly() : Jelly("jumbo-jelly", new SKColor(0xFFFF6F9C))
{
    public override Portrait Portrait => new(-104, 220, Tone.Teal);

    protected override void Build(Rig rig)
    {
        base.Build(rig);
        rig.Hat(-140, c =>
        {
            c.Shape(Brush.Puffs(-42, -134, 17, -16, -134, 21, 16, -134, 21, 42, -134, 17, -16, -154, 19, 16, -154, 19), Tone.White, 4.5f);
            c.Rod("M2 -188 Q6 -204 20 -208", Hue.Leaf, 3, 3);
            c.Ball(0, -178, 15, 14, Tone.Red, 4.5f);
        });
    }
}
