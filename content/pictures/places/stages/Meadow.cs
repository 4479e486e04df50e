/*
 * Paints the windmill meadow, near and far, on Skia canvases. Build fills a still layer and then
 * adds the sails as a separate moving piece, since they alone turn. Horizon repeats the mill at
 * half size with sails that stand still. Mill and Sails know nothing of each other, so each caller
 * must set the hub at the right height above the mill's foot.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The windmill meadow.</summary>
sealed class Meadow() : Place("meadow")
{
    public override SKColor Ground => Hue.Grass;

    public override SKColor Distance => new(0xFF4DA864);

    public override Action<SKCanvas>[] Wayside => [c => c.Bush(Hue.Leaf), HayBale, c => c.Rock(Hue.Stone), Plants.Sunflower];

    public override void Build(Diorama diorama)
    {
        diorama.Still(c =>
        {
            c.Footpath("M-70 70 Q-40 0 30 -16 Q90 -36 100 -80", Trodden);
            c.Put(-214, -112, 1.35f, 56, c => c.Tree(Hue.Leaf));
            c.Put(-96, -132, 1, 56, c => c.Tree(Hue.Needle.Light(.12f)));
            c.Put(284, -98, 1, 50, c => c.Pine(Hue.Needle));
            c.At(-300, -78, c => c.Fence(6, Tone.White), .92f, -5);
            c.Put(100, -80, 1, 124, Mill);
            c.Put(290, -62, .8f, 56, HayBale);
            c.Put(-304, -36, .95f, 24, Plants.Sunflower);
            c.Put(-248, -16, .76f, 24, Plants.Sunflower);
            c.Put(-164, -8, .8f, 56, Sheep);
            // The numbers after the colour are x and y in pairs, so this sets six flowers.
            c.Flowers(Tone.Red, -206, 8, -122, 20, 44, 26, 196, 8, 316, -36, 300, -24);
        });
        // The hub is 276 above the mill's foot at (100, -80); move both together. The turn ends at
        // a full -360, where it began, so it can repeat without a jump.
        diorama.Moving("sails", 100, -356, Sails, [new(0, Even: true), new(1, Turn: -360)]);
    }

    public override void Pattern(SKCanvas c) => c.Chequered(Ground.Mix(Tone.White, .11f));

    public override void Horizon(SKCanvas c)
    {
        c.Row(40, 250, 0, 1, (c, i) => c.Knoll(260, 250 - i % 2 * 30, Distance.Light(i % 2 == 0 ? .1f : .2f)));
        c.At(800, -70, Mill, .5f);
        // At half size the hub is 138 above the foot, half of the 276 in Build: -70 - 138 = -208.
        c.At(800, -208, Sails, .5f, 20);
        c.Row(-10, 128, -26, 1, (c, i) =>
        {
            // Leaves a gap in the trees for the mill. Counting from -10 in steps of 128, trees 6
            // and 7 would stand at 758 and 886, on either side of its 800.
            if (i is not (6 or 7)) c.Tree(i % 2 == 0 ? Hue.Leaf : Hue.Leaf.Dark(.12f));
        });
        c.Row(30, 102, 10, 1.05f, (c, i) => c.Bush(Hue.Leaf.Dark(i % 2 * .1f)));
    }

    static void Mill(SKCanvas c)
    {
        c.Marked(Brush.Outline("M-100 0 L-64 -262 H64 L100 0 Q0 24 -100 0Z"), Hue.Cream, () =>
        {
            c.Shape("M-110 -52 Q0 -28 110 -52 V30 H-110Z", Hue.Stone, 4, 0);
            c.Line("M-100 -24 Q0 0 100 -24 M-64 -42 V-18 M60 -42 V-18 M-46 -14 V8 M78 -18 V4", Hue.Stone.Dark(.35f), 4);
            c.Line("M-66 -104 h24 M-56 -118 h24 M44 -96 h22", Tone.Wood.Light(.2f), 7);
        }, 8, 13);
        c.At(0, 11, c => c.Door(Tone.Teal), 1.1f);
        c.At(0, -140, Props.Window);
        // The cap comes after the body because its lower edge hangs below the body's top at -262
        // and hides it.
        c.Marked(Brush.Outline("M-88 -246 Q-70 -340 0 -368 Q70 -340 88 -246 Q0 -222 -88 -246Z"), Tone.Red,
            () => c.Line("M-84 -282 Q0 -258 84 -282 M-66 -318 Q0 -298 66 -318", Tone.Red.Dark(.25f), 4), 8, 10);
    }

    static void Sails(SKCanvas c)
    {
        for (var sail = 0; sail < 4; sail++)
        {
            // Four equal sails a quarter turn apart, at 40, 130, 220 and 310 degrees. The cloth
            // lies on one side of its pole only, and the pole is drawn over the cloth's edge.
            c.At(0, 0, c =>
            {
                c.Shape(Draw.Poly(6, 0, -50, 0, -182, 62, -178, 46, -52), Tone.White, 6, 0);
                c.Line("M0 -84 H48 M0 -116 H52 M0 -148 H56 M24 -54 L31 -178", Tone.Wood, 4);
                c.Rod("M0 0 V-188", Tone.Leather, 11, 5);
            }, turn: 40 + sail * 90);
        }
        // The hub is last, to cover the point where the four poles meet.
        c.Ball(0, 0, 19, 19, Tone.Gold, 6);
    }

    static void HayBale(SKCanvas c)
    {
        c.Box(new(-30, -70, 56, 2), 30, Tone.Gold.Dark(.08f), 6);
        c.Line("M22 -66 Q44 -34 22 -2", Tone.Leather, 5);
        c.Ball(-20, -34, 34, 36, Hue.Lamp);
        c.Line("M-20 -34 q10 -2 8 8 q-8 12 -20 0 q-8 -22 14 -26 q20 2 20 22", Tone.Gold.Dark(.25f), 4);
    }

    static void Sheep(SKCanvas c)
    {
        // Legs go first so that the wool hides their tops. The head follows the same idea: ears,
        // then face, then the tuft over the brow, then the eyes.
        c.Rod("M-24 -20 V-2 M20 -20 V-2", Hue.Fur, 8);
        c.Shape(Brush.Puffs(0, -46, 30, -32, -44, 20, -20, -64, 20, 8, -68, 20, 30, -48, 22, -16, -30, 18, 14, -28, 18), Tone.White, 5.5f);
        c.At(38, -50, c =>
        {
            c.BothSides(() => c.Ball(22, -8, 10, 6, Hue.Fur, 4));
            c.Ball(0, 0, 18, 21, Hue.Cream);
            c.Shape(Brush.Puffs(-9, -20, 9, 0, -24, 10, 9, -20, 9), Tone.White, 4, 0);
            c.Gaze(7, 1, 4.5f);
        });
    }
}
