using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A thornhog gone grey, with a ring through his nose and tusks that never stopped growing.</summary>
sealed class OldTusker() : Thornhog("old-tusker", new SKColor(0xFF8F86A6), Hue.Bone)
{
    protected override void Build(Rig rig)
    {
        base.Build(rig);
        rig.Head(-50, c =>
        {
            c.BothSides(() => c.Marked(Brush.Outline("M28 -26 Q104 -18 98 -112 Q78 -56 30 -54Z"), Hue.Lamp,
                () => c.Line("M56 -62 L66 -26", Tone.Red, 9), 4.5f, 4));
            c.Rod("M-9 -38 A14 14 0 1 0 9 -38", Tone.Gold, 5, 3);
        });
    }
}
