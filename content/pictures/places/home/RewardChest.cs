/*
 * Paints the reward chest open, with its gold, or shut in chosen colours. Both ways end with
 * Trunk, whose rim at -150 covers the lower edge of what was painted before it. Paint therefore
 * goes from the lid at the back through the hoard to the trunk. The pieces share one set of
 * coordinates, so moving an edge in one means checking the others.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The chest over a list of rewards. It stands on the origin.</summary>
static class RewardChest
{
    public static void Paint(SKCanvas c)
    {
        OpenLid(c, Tone.Wood);
        Hoard(c);
        Trunk(c, Tone.Wood, Tone.Gold);
    }

    public static void OpenLid(SKCanvas c, SKColor boards)
    {
        c.Shape("M-158 -150 L-172 -226 Q-168 -292 -104 -292 H104 Q168 -292 172 -226 L158 -150Z", boards, 8, 10);
        // The lining lies 22 to 28 inside the lid's outline, which leaves a rim of boards.
        c.Marked(Brush.Outline("M-136 -150 L-146 -220 Q-142 -264 -96 -264 H96 Q142 -264 146 -220 L136 -150Z"), Tone.Hide,
            () => c.Glow(0, -170, 170, Hue.Lamp), 6, 0);
    }

    public static void Shut(SKCanvas c, SKColor boards, SKColor fittings)
    {
        c.Shape("M-166 -146 V-178 Q-162 -256 -92 -256 H92 Q162 -256 166 -178 V-146Z", boards, 8, 10);
        c.Line("M-156 -204 H156", Tone.Ink.Fade(.35f), 5);
        // These bands end at 92 and 133, and the trunk's begin at 92 and 132, so they meet at the
        // rim.
        c.BothSides(() =>
        {
            c.Shape("M92 -146 V-200 Q90 -240 74 -260 H108 Q132 -240 133 -196 V-146Z", fittings, 6, 5);
            c.Line("M111 -180 v.1 M105 -226 v.1", fittings.Dark(.35f), 10);
        });
        Trunk(c, boards, fittings);
    }

    public static void Trunk(SKCanvas c, SKColor boards, SKColor fittings)
    {
        c.Shape(Draw.Poly(16, -160, -150, 160, -150, 148, 0, -148, 0), boards, 8, 11);
        c.Line("M-150 -98 H150 M-146 -50 H146", Tone.Ink.Fade(.35f), 5);
        c.BothSides(() =>
        {
            c.Shape(Draw.Poly(6, 92, -154, 132, -154, 127, 2, 91, 2), fittings, 6, 5);
            // A stroke .1 long and 10 wide is nearly all round ends, and so shows as a rivet.
            c.Line("M111 -128 v.1 M110 -76 v.1 M109 -24 v.1", fittings.Dark(.35f), 10);
        });
        // The lock plate reaches up to -162, over the edge of a shut lid at -146, so it has to
        // come after the lid.
        c.Box(new(-36, -162, 36, -84), 16, fittings, 7);
        c.Dot(0, -128, 10, 10, Tone.Ink);
        c.Area("M-6 -126 h12 l5 24 h-22Z", Tone.Ink);
    }

    static void Hoard(SKCanvas c)
    {
        // Points for one side only, from the middle line and back to it. The foot at -110 is
        // hidden by the trunk later.
        c.Shape(Brush.Even(0, -232, 50, -218, 96, -186, 140, -150, 120, -120, 0, -110), Tone.Gold, 6, 9);
        (int X, int Y, int Turn)[] coins =
            [(-92, -172, -20), (-40, -204, 10), (26, -214, -12), (84, -182, 24), (-6, -176, 0), (50, -160, 16), (-56, -156, -8)];
        foreach (var (x, y, turn) in coins)
        {
            c.At(x, y, c =>
            {
                c.Ball(0, 0, 26, 20, Tone.Gold, 4.5f);
                c.Line("M-15 0 a15 11 0 1 0 30 0 a15 11 0 1 0 -30 0", Tone.Gold.Dark(.25f), 4);
            }, turn: turn);
        }
        c.Picture("diamond", SKRect.Create(-128, -212, 76, 70), 5, -18);
        c.Picture("heart", SKRect.Create(52, -214, 66, 62), 5, 14);
    }
}
