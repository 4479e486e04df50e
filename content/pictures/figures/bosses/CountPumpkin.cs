/*
 * Draws a pumpkin boss in cape and top hat. Build gives the rig joint positions and drawings. Head
 * paints in figure coordinates, while TopHat and Candlestick paint around their own origins and
 * are placed by At. Later strokes cover earlier ones, so the order inside a callback is its
 * layering.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The boss of the graveyard: a pumpkin in the undertaker's hat, who lights his way with the chapel's candlestick.</summary>
sealed class CountPumpkin() : Figure("count-pumpkin", Gait.Stomp, shadow: 150)
{
    static readonly SKColor Rind = new(0xFFFF9230), Cloth = new(0xFF54407F);

    public override Portrait Portrait => new(-240, 310, Hue.Navy);

    protected override void Build(Rig rig)
    {
        rig.Chest(-84);
        rig.Add(Joint.Pack, 0, -150, c =>
        {
            c.BothSides(() => c.Shape(Draw.Poly(8, 40, -140, 164, -262, 138, -140), Tone.Red, 7));
            c.Marked(Brush.Outline("M-90 -160 H90 Q150 -100 164 -14 Q128 -40 104 -10 Q70 -36 0 -20 Q-70 -36 -104 -10 Q-128 -40 -164 -14 " +
                "Q-150 -100 -90 -160Z"), Cloth, () => c.Area("M-70 -150 H70 L116 0 H-116Z", Tone.Red.Dark(.2f)), 7);
        });
        rig.Feet(36, c => c.Shape("M14 4 V-40 H50 V-22 Q76 -18 92 -32 Q96 4 64 4Z", Cloth.Dark(.2f), 6, 4));
        rig.Arms(60, -116, c =>
        {
            c.Rod("M58 -116 Q130 -76 184 -104", Cloth, 24, 6);
            c.At(192, -108, Candlestick);
            c.Ball(192, -106, 19, 18, Tone.White, 6);
        }, left: c =>
        {
            // The left arm is drawn at positive x too, just like the right one.
            c.Rod("M58 -116 Q112 -104 116 -76", Cloth, 24, 6);
            c.Ball(116, -66, 19, 18, Tone.White, 6);
        });
        rig.Body(c =>
        {
            c.Marked(Brush.Even(0, -160, 60, -146, 68, -80, 52, -36, 0, -30), Cloth,
                () => c.Shape("M-34 -150 H34 L0 -62Z", Tone.White, 4, 0), 7);
            c.Ball(0, -104, 11, 13, Tone.Jade, 4);
        });
        rig.Head(-140, Head);
        rig.Eyes(-232, c => c.BothSides(() =>
        {
            c.Shape(Draw.Poly(5, 16, -218, 82, -258, 70, -208), Hue.Lamp, 6, 0);
            c.Dot(54, -225, 7, 9, Tone.Ink);
        }), shut: c => c.Wince(50, -228, 26));
        rig.Hat(-296, c => c.At(-14, -292, TopHat, turn: -10));
    }

    static void Head(SKCanvas c)
    {
        // Integer division shapes the ribs: x 76 gives 94 - 15 = 79 and x 38 gives 94 - 7 = 87, so
        // the outer pair is shorter. It is painted first and the inner pair overlaps it.
        foreach (var (x, halfWidth) in new[] { (76, 52), (38, 54) }) c.BothSides(() => c.Ball(x, -214, halfWidth, 94 - x / 5, Rind, 7));
        c.Marked(Draw.Oval(0, -214, 112, 82), Rind,
            () => c.BothSides(() => c.Line("M18 -298 Q44 -214 18 -130 M62 -290 Q108 -214 62 -138", Rind.Dark(.2f), 5)), 0, 0);
        // Points run left to right along the upper lip, then back along the lower. Each x other
        // than 0 has a matching negative, so edit them in pairs to keep the grin even.
        c.Shape(Draw.Poly(3, -84, -192, -48, -178, -36, -192, -16, -176, 0, -192, 16, -176, 36, -192, 48, -178, 84, -192, 58, -154,
            34, -146, 24, -160, 10, -142, -10, -142, -24, -160, -34, -146, -58, -154), Hue.Lamp, 6, 0);
    }

    static void TopHat(SKCanvas c)
    {
        c.Marked(Draw.Poly(8, -48, -4, -58, -92, 58, -92, 48, -4), Cloth, () => c.Line("M-60 -24 H60", Tone.Jade, 20), 7);
        c.Box(new(-84, -12, 84, 8), 10, Cloth, 7);
    }

    static void Candlestick(SKCanvas c)
    {
        c.Rod("M0 30 V-62 M-32 -54 Q-32 -28 0 -28 Q32 -28 32 -54", Tone.Gold, 8, 5);
        foreach (var (x, y) in new[] { (-32, -54), (0, -66), (32, -54) })
        {
            // A candle stands 28 above its holder point and its flame sits 6 higher: for the
            // middle one, y -66 gives a top of -94 and a flame at -100.
            c.Box(new(x - 7, y - 28, x + 7, y), 3, Hue.Bone, 4);
            c.At(x, y - 34, c => c.Flame(Tone.Jade.Light(.2f), Tone.White, 12), .28f);
        }
    }
}
