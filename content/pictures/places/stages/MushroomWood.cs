/*
 * Paints the mushroom wood on Skia canvases. Build sets the still scene with its pond, trees and
 * mushroom house, then adds three puffs of smoke and a butterfly that move. The floor is painted
 * in Shade with patches mixed towards Ground, and Litter takes its tufts from Shade too, so the
 * two must change together. The smoke is placed by hand over the chimney that House draws.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The mushroom wood.</summary>
sealed class MushroomWood() : Place("mushroom")
{
    static readonly SKColor Shade = new(0xFF4FB08A);

    public override SKColor Trodden => new(0xFFD9B98A);

    public override SKColor Ground => new(0xFF8ACB58);

    public override SKColor Distance => new(0xFF2B8566);

    public override Action<SKCanvas>[] Wayside =>
        [c => c.Bush(Hue.Leaf), c => c.Rock(Hue.Stone), c => Small(c, Tone.Teal), c => Small(c, Tone.Gold), c => c.Bush(Hue.Needle)];

    public override void Build(Diorama diorama)
    {
        diorama.Still(c =>
        {
            c.Footpath("M-80 68 Q-40 2 30 -16 Q120 -38 150 -82", Trodden);
            c.Shape(Draw.Blob(-300, -42, -250, -74, -180, -68, -160, -40, -204, -18, -270, -16), Hue.Water, 5, 5);
            c.Line("M-262 -48 h26 M-214 -34 h18", SKColors.White.Fade(.66f), 4);
            c.Put(-266, -96, 1, 50, c => c.Pine(Hue.Needle));
            c.Put(286, -96, 1.05f, 50, c => c.Pine(Hue.Needle));
            c.Put(-186, -114, 1.2f, 60, c => c.Tree(Hue.Leaf));
            c.Put(-56, -126, 1.5f, 60, c => c.Mushroom(Tone.Teal, 5.5f));
            c.Put(150, -86, 1, 124, House);
            c.Put(-322, -66, .7f, 40, c => c.Pine(Hue.Needle.Light(.1f)));
            c.Put(-150, -72, .6f, 70, c => c.Mushroom(Tone.Gold, 8));
            c.Put(298, -46, .8f, 56, c => c.Bush(Hue.Leaf));
            c.Put(-150, 8, .55f, 50, c => c.Rock(Hue.Stone));
            c.Flowers(Tone.Red, -246, 0, -228, 8, 44, 28, 206, 14, 314, -24);
        });
        // The smoke starts at the chimney's mouth. House stands at (150, -86) and its chimney at
        // (116, -326), leaning by 6, which puts the top near (273, -478). Move the house and this
        // must follow. The three puffs begin at 0, 1/3 and 2/3; the f keeps the division from
        // rounding down to 0.
        for (var i = 0; i < 3; i++) diorama.Moving($"smoke {i}", 274, -484, c => c.Smoke(Tone.White), Diorama.Drift(3, i / 3f, 36, 100));
        diorama.Moving("butterfly", -270, -380, c => c.Butterfly(Tone.Gold),
            Keys.Swing(4, new(0, Turn: 14), new(0, X: 16, Y: 26, Turn: -14)));
    }

    public override void Pattern(SKCanvas c)
    {
        // Clear wipes the whole canvas, so it has to come before the dapples.
        c.Clear(Shade);
        c.Dappled(Shade.Dark(.07f), 130, seed: 3);
        c.Dappled(Shade.Mix(Ground, .45f), 90, seed: 8);
    }

    public override void Litter(SKCanvas c, int index)
    {
        if (index % 4 != 0) c.Tuft(Shade.Dark(.2f));
        else
        {
            // Every fourth index gives a pair of small mushrooms. The stems go first and the caps
            // cover their tops. Multiples of 8 are pink, while 4, 12, 20 and so on take the lamp
            // colour.
            c.Line("M0 0 V-12 M20 6 V-2", Hue.Cream, 6);
            c.Area("M-14 -10 Q0 -34 14 -10Z M10 -1 Q20 -18 30 -1Z", index % 8 == 0 ? Hue.Pink : Hue.Lamp);
        }
    }

    public override void Horizon(SKCanvas c)
    {
        SKColor[] caps = [Tone.Red, Tone.Teal, Tone.Purple, Tone.Gold];
        c.Row(10, 112, -130, 1.1f, (c, _) => c.Pine(Hue.Needle.Dark(.22f)));
        c.Row(60, 132, -50, 1.05f, (c, _) => c.Pine(Hue.Needle));
        // Size goes by twos and colour by fours, so the red and purple caps are always full size,
        // the teal and gold ones always .72.
        c.Row(30, 206, 4, 1, (c, i) => c.Put(0, 0, i % 2 == 0 ? 1 : .72f, 64, c => c.Mushroom(caps[i % caps.Length])));
        c.Row(136, 206, 10, .8f, (c, _) => c.Bush(Hue.Leaf));
    }

    static void Small(SKCanvas c, SKColor cap) => c.At(0, 0, c => c.Mushroom(cap, 9), .52f);

    static void House(SKCanvas c)
    {
        // The chimney comes first, so that the great cap hides its foot and it seems to rise from
        // behind.
        c.At(116, -326, c =>
        {
            c.Box(new(-18, -52, 18, 40), 4, Hue.Stone, 7);
            c.Box(new(-26, -66, 26, -48), 6, Hue.Stone.Dark(.15f), 6);
        }, turn: 6);
        c.At(0, 0, c => c.Mushroom(Tone.Red, 5), 1.75f);
        c.At(0, 4, c => c.Door(Tone.Leather), 1.05f);
        c.At(0, -124, Props.Window);
    }
}
