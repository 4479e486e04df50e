/*
 * Builds on the Snapper by running its Build first and then giving the rig a head painter with
 * gold rivets, bars and a ring.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A snapper of riveted steel, with a diver's porthole for a mouth.</summary>
sealed class Ironshell() : Snapper("ironshell", new SKColor(0xFF7F9CC8))
{
    protected override void Build(Rig rig)
    {
        base.Build(rig);
        rig.Head(-60, c =>
        {
            c.BothSides(() =>
            {
                c.Shape(Draw.Poly(3, 52, -90, 72, -108, 68, -74), Tone.Gold, 4, 2);
                foreach (var (x, y) in new[] { (58, -60), (46, -40) }) c.Ball(x, y, 4.5f, 4.5f, Tone.Gold, 2.5f);
            });
            c.Rod("M-10 -76 V-36 M10 -76 V-36", Tone.Gold, 3, 2);
            // Drawn after the bars, the ring covers their ends: it spans y -80 to -32, they -76 to
            // -36.
            c.Rod("M-30 -56 a30 24 0 1 0 60 0 a30 24 0 1 0 -60 0", Tone.Gold, 6, 3.5f);
        });
    }
}
