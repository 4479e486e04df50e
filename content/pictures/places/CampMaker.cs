/*
 * Makes the camp fire as an animated rig, and the fence, the night, the ground marks and the
 * weather as still pictures. Rigs builds the fire from three parts of which only the flame has
 * keys; Stills lists the rest with the methods or short lambdas that paint them. Pivots count from
 * the bottom of a picture, as the fence shows.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>What every battlefield has: the fence, the fire, the night, the marks on the ground and the makings of weather.</summary>
sealed class CampMaker : RigMaker
{
    /// <summary>
    /// This is 60 more than the battle map's width, 30 for each side.
    /// </summary>
    const int FenceWidth = 1140;

    protected override IEnumerable<string> OwnInputs => [.. FigureMaker.RigInputs, "pictures/places"];

    protected override IEnumerable<PackedRig> Rigs()
    {
        var rig = new Rig();
        rig.Add(Joint.Shadow, 0, 0, c => c.GroundShadow(62));
        // The flame is drawn at the same point (0, -18) that its joint has, so it squashes and
        // turns about its foot. It is added before the logs, which therefore lie in front of it.
        rig.Add(Joint.Flame, 0, -18, c => c.At(0, -18, c => c.Flame(Hue.Lava, Hue.Lamp), .85f));
        rig.Add("logs", 0, 0, c => c.BothSides(() => c.At(0, -10, c => c.Box(new(-46, -9, 46, 9), 9, Hue.Bark), turn: 14)));
        var flicker = Keys.Swing(3, Keys.Squash(0, .06f, turn: -4), Keys.Squash(0, -.1f, turn: 4));
        yield return new PackedRig("camp/fire", rig, 1, [new("wait", 1.7f, new() { [Joint.Flame] = flicker })]);
    }

    protected override IEnumerable<Recipe> Stills() =>
    [
        new("camp/fence.png", FenceWidth, 124, Fence) { Pivot = new(.5f, 16 / 124f) },
        new("camp/night.png", 135, 420, Night),
        new("camp/dash.png", 48, 16, c => c.FillBox(new(2, 2, 30, 14), 6, SKColors.White)),
        new("effects/warning.png", 56, 96, Warning) { Pivot = new(.5f, 0) },
        new("weather/rain.png", 8, 96, Raindrop),
        new("weather/ripple.png", 64, 32, c => c.StrokeShape(Draw.Oval(32, 16, 28, 12), SKColors.White, 4)),
        new("weather/gust.png", 320, 72,
            c => c.Line("M8 52 H236 Q282 52 282 28 Q280 8 258 10 Q242 14 246 28 M70 66 H310", SKColors.White, 5)),
        new("weather/flake.png", 64, 64, Flake),
        new("weather/leaf.png", 48, 32, c => c.Area("M2 18 Q20 -8 46 12 Q28 40 2 18Z", SKColors.White)),
    ];

    static void Fence(SKCanvas c)
    {
        // The origin moves to the ground line in the middle. It lies 124 - 108 = 16 above the
        // bottom edge, which is where the pivot's 16 / 124 comes from; change them together.
        c.Translate(FenceWidth / 2f, 108);
        c.FillBox(new(-FenceWidth, -8, FenceWidth, 12), 0, Tone.Ink.Fade(.16f));
        foreach (var y in new[] { -62, -28 }) c.SolidBox(new(-FenceWidth, y, FenceWidth, y + 18), 7, Tone.Wood.Dark(.1f), 5, 4);
        // The half step centres the sixteen planks: they stand from -543.75 to 543.75, and with 19
        // to each side they stay within the 570 of half the picture.
        for (var post = -8; post < 8; post++)
        {
            c.At((post + .5f) * 72.5f, 0, c =>
            {
                using var plank = Draw.Poly(8, -19, 0, -19, -78, 0, -100, 19, -78, 19, 0);
                c.Solid(plank, Tone.Wood);
                c.Grain(plank, .06f, .005f, Tone.Leather.Dark(.2f), .9f);
                // The nails sit at the heights where the two rails pass behind the plank, -62 to
                // -44 and -28 to -10.
                foreach (var y in new[] { -52, -20 }) c.Dot(0, y, 3.5f, 3.5f, Tone.Ink);
            });
        }
    }

    // At an eighth of its size, and thin round the fire.
    static void Night(SKCanvas c)
    {
        var blue = new SKColor(0xFF14205E);
        // The thin spot is left of the middle, at 54 instead of 67.5, which makes 108 units at
        // full size.
        using var dark = Draw.Spot(54, 200, 84, blue.Fade(.1f), blue.Fade(.5f), blue);
        c.DrawPaint(dark);
    }

    static void Warning(SKCanvas c)
    {
        c.Shape(Draw.Poly(8, 10, 8, 46, 8, 37, 58, 19, 58), Tone.Red, 7, 4);
        c.Ball(28, 78, 10, 10, Tone.Red, 7);
    }

    static void Raindrop(SKCanvas c)
    {
        using var streak = Draw.Down(0, 96, SKColors.White.Fade(0), SKColors.White);
        c.DrawRoundRect(1, 0, 6, 95, 3, 3, streak);
    }

    static void Flake(SKCanvas c)
    {
        // An arm reaches 28 from the centre, plus half the stroke 30.5, so it stays inside the 64
        // wide picture at each turn.
        for (var arm = 0; arm < 6; arm++) c.At(32, 32, c => c.Line("M0 0 V-28 M-8 -23 L0 -15 L8 -23", SKColors.White, 5), turn: arm * 60);
    }
}
