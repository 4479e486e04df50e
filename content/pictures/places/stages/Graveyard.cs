/*
 * Paints the graveyard on Skia canvases from coordinates and colours held in code. Build lays out
 * the near scene: one still layer, then a lantern and a bat that move. Pattern, Horizon and Litter
 * paint the ground, the far view and the scattered bits from the same palette. The private
 * painters draw one figure each around (0, 0), standing figures upward from their foot with
 * negative y as up, so the callers alone decide place, scale and turn.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The pumpkin graveyard.</summary>
sealed class Graveyard() : Place("graveyard")
{
    static readonly SKColor Deadwood = new(0xFF6C5078), Slate = new(0xFFA9AECB);

    public override SKColor Ground => new(0xFF6DA396);

    public override SKColor Soil => new(0xFF6A4C6B);

    public override SKColor Trodden => new(0xFFA79BB5);

    public override SKColor Distance => new(0xFF45437F);

    /// <summary>
    /// Each read builds a new array. Horizon picks from it by i % 2, so it must keep at least two
    /// entries, and the first two also make up the nearest row of the far view.
    /// </summary>
    public override Action<SKCanvas>[] Wayside =>
        [Gravestone, c => c.At(0, 0, c => c.Pumpkin(Hue.Rust, 7), .8f), c => c.Bush(Deadwood.Light(.15f))];

    public override void Build(Diorama diorama)
    {
        diorama.Still(c =>
        {
            c.Footpath("M-70 70 Q-40 0 30 -16 Q110 -36 130 -80", Trodden);
            c.At(-30, -420, Moon);
            c.At(-130, -134, c => Railing(c, 5));
            c.Put(-184, -98, 1.42f, 50, c => c.BareTree(Deadwood));
            c.Put(140, -76, 1, 180, PumpkinHouse);
            c.Put(-272, -42, .9f, 44, Gravestone);
            c.At(-146, -50, c => c.Put(0, 0, .66f, 44, Gravestone), turn: 8);
            // The pumpkins' second argument runs against their scale: 9 at .48 and 11 at .4 both
            // come to about 4.4 once scaled. Change the two together.
            c.Put(-186, -2, .48f, 66, c => c.Pumpkin(Hue.Rust, 9));
            c.Put(314, -44, .4f, 66, c => c.Pumpkin(Hue.Rust, 11));
            c.Put(50, 22, 1, 12, Candle);
            c.Put(-232, -10, .8f, 12, Candle);
        });
        // The lantern is drawn downward from its own origin, so a turn about that point swings it
        // as if it hung there.
        diorama.Moving("lantern", -316, -326, Lantern, Keys.Rock(4, -9, 9));
        diorama.Moving("bat", 40, -470, Bat, Keys.Swing(5, new(0, Turn: 10), new(0, X: -18, Y: 16, Turn: -8)));
    }

    public override void Pattern(SKCanvas c)
    {
        c.Dappled(Ground.Dark(.07f), 110, seed: 5);
        c.Paved(Ground.Mix(Trodden, .6f));
    }

    public override void Horizon(SKCanvas c)
    {
        c.At(800, -210, Moon, .9f);
        c.Row(0, 300, 0, 1, (c, i) => c.Knoll(240, 100 + i % 2 * 30, Distance.Dark(.3f)));
        // Even trees are drawn at 1.1, odd ones at .86 and mirrored, so that one figure passes for
        // two.
        c.Row(110, 290, -20, 1, (c, i) => c.At(0, 0, c => c.BareTree(Deadwood), i % 2 == 0 ? 1.1f : .86f, mirror: i % 2 == 1));
        c.At(0, 0, c => Railing(c, 34));
        c.Row(50, 164, 24, .85f, (c, i) => c.Put(0, 0, 1, 50, Wayside[i % 2]));
    }

    public override void Litter(SKCanvas c, int index)
    {
        // Indexes 3, 10, 17 and so on give a bone. Its turn grows with the index: 3 gives 120, and
        // 10 gives 400, which looks like 40.
        if (index % 7 == 3) c.At(0, 0, c => c.Line("M-12 0 H12 M-14 -4 v8 M14 -4 v8", Hue.Bone.Fade(.6f), 7), turn: index * 40);
        else c.Tuft(Ground.Dark(.17f));
    }

    // Not orange: the only large orange thing on a screen is the next thing to press.
    static void PumpkinHouse(SKCanvas c)
    {
        c.Rod("M16 -262 Q60 -320 92 -290 Q104 -268 82 -266", Hue.Cactus, 6);
        c.At(0, 0, c => c.Pumpkin(Tone.Purple.Light(.08f), 3), 2.75f);
        // Eyes, nose, mouth and door come after the pumpkin, which would otherwise hide them.
        c.BothSides(() => c.Shape(Draw.Poly(7, 30, -146, 82, -204, 108, -140), Hue.Lamp, 6, 0));
        c.Shape(Draw.Poly(4, 0, -146, 15, -120, -15, -120), Hue.Lamp, 5, 0);
        c.Shape("M-124 -108 L-84 -92 L-70 -108 L-46 -86 H46 L70 -108 L84 -92 L124 -108 Q108 -44 62 -36 L52 -52 L36 -30 H-36 L-52 -52 " +
            "L-62 -36 Q-108 -44 -124 -108Z", Hue.Lamp, 6, 0);
        c.At(0, 8, c => c.Door(Tone.Teal), 1.1f);
    }

    static void Moon(SKCanvas c)
    {
        c.Glow(0, 0, 140, Tone.White.Fade(.7f));
        c.Ball(0, 0, 84, 84, Tone.Parchment, 6);
        foreach (var (x, y, size) in new[] { (-30, -28, 17), (-40, 26, 10), (18, 34, 19) }) c.Dot(x, y, size, size, Tone.Sand);
    }

    static void Gravestone(SKCanvas c)
    {
        // The sides rise to 62 and the arc of radius 34 closes them, so the stone is 96 tall. The
        // plinth is painted last to cover the foot.
        c.Marked(Brush.Outline("M-34 0 V-62 A34 34 0 0 1 34 -62 V0Z"), Slate, () =>
        {
            c.Line("M0 -74 V-30 M-14 -60 H14", Slate.Dark(.35f), 7);
            c.Shape(Brush.Puffs(-34, -16, 14, -18, -8, 12), Hue.Moss, 0, 0);
        }, 6, 6);
        c.Box(new(-42, -10, 42, 4), 5, Slate.Dark(.14f));
    }

    /// <summary>
    /// Needs at least one bar. The rails run 10 past the first and last bar: with 5 bars the last
    /// stands at 4 * 32 = 128 and the rails end at 138. They are drawn first, so the bars pass in
    /// front.
    /// </summary>
    static void Railing(SKCanvas c, int bars)
    {
        const float Apart = 32;
        c.Box(new(-10, -62, (bars - 1) * Apart + 10, -58), 2, Hue.Fur, 3);
        c.Box(new(-10, -22, (bars - 1) * Apart + 10, -18), 2, Hue.Fur, 3);
        for (var i = 0; i < bars; i++)
            c.At(i * Apart, 0, c => c.Shape("M-2 0 V-76 H-7 L0 -94 L7 -76 H2 V0Z", Hue.Fur, 3, 0));
    }

    static void Lantern(SKCanvas c)
    {
        c.Glow(0, 66, 66, Hue.Lamp.Fade(.85f));
        c.Line("M0 0 V34", Tone.Ink, 5);
        c.Shape(Draw.Poly(4, -19, 48, 19, 48, 14, 88, -14, 88), Hue.Lamp, 5, 0);
        c.At(0, 82, c => c.Flame(Hue.Lava, Tone.White, 0), .26f);
        c.Shape(Draw.Poly(4, 0, 28, 26, 48, -26, 48), Hue.Fur, 4, 2);
    }

    static void Candle(SKCanvas c)
    {
        c.Box(new(-7, -26, 7, 0), 3, Hue.Bone, 4);
        c.At(0, -32, c => c.Flame(Tone.Gold, Tone.White, 14), .2f);
    }

    /// <summary>
    /// Half a bat, drawn on both sides. It starts at x = -1, just across the middle, so the halves
    /// overlap and leave no gap.
    /// </summary>
    static void Bat(SKCanvas c) => c.BothSides(() =>
        c.Area("M-1 -8 L4 -8 L8 -16 L10 -4 Q24 -20 42 -12 Q32 -6 34 4 Q24 0 20 10 Q10 4 -1 14Z", Tone.Ink));
}
