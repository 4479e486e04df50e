/*
 * Lists what is made for the run's panels: moving pictures in Rigs and flat PNG files in Stills.
 * The drawing itself is done by the classes named in the two lists; this one gives each picture
 * its path, its size and its colours. Stills go through Centred, which puts the origin in the
 * middle of the canvas, with Chest adding a scale and a ground line on top of it. Sky paints from
 * the top edge instead and makes its recipe directly.
 */
using Pip.Content.Figures;
using Pip.Content.Places;
using SkiaSharp;

namespace Pip.Content.RunPanels;

/// <summary>The large pictures of the panels in a run, as "runpanels/name".</summary>
sealed class RunPanelMaker : RigMaker
{
    const int ChestWidth = 380, ChestHeight = 320;
    const float ChestSharpness = 1.6f;

    /// <summary>
    /// The name becomes part of three files, such as "runpanels/chest-wood-shut.png". The fittings
    /// differ from the boards in each row, or they would not stand out: the gold chest has red
    /// ones.
    /// </summary>
    static readonly (string Name, SKColor Boards, SKColor Fittings)[] Chests =
    [
        ("wood", Tone.Wood, Tone.Steel), ("teal", Tone.Teal, Tone.Steel), ("red", Tone.Red, Tone.Gold),
        ("blue", Tone.Blue, Tone.Steel), ("purple", Tone.Purple, Tone.Gold), ("gold", Tone.Gold, Tone.Red),
    ];

    /// <summary>
    /// Code from the places is drawn here too, so its folder counts as an input beside this one.
    /// </summary>
    protected override IEnumerable<string> OwnInputs => [.. FigureMaker.RigInputs, "pictures/places", "pictures/runpanels"];

    /// <summary>
    /// Paths are written in full here, while the helpers for stills add "runpanels/" themselves.
    /// Some methods pack their own rig; the others return a scene that is packed on the spot.
    /// </summary>
    protected override IEnumerable<PackedRig> Rigs() =>
    [
        SupplyCrate.Falling("runpanels/crate"),
        SupplyCrate.Burst().Pack("runpanels/crate-open"),
        FoodCart.Stall().Pack("runpanels/cart"),
        LuckyMachine.Pack("runpanels/machine"),
        LuckyMachine.Dispenser("runpanels/dispenser"),
        Aftermath.Sunrise().Pack("runpanels/sunrise"),
        Aftermath.Camp().Pack("runpanels/camp"),
        Aftermath.CirclingStars().Pack("runpanels/stars"),
        Comic.Packing("runpanels/comic-pack"),
        Comic.Merging("runpanels/comic-merge"),
        Comic.Throwing("runpanels/comic-throw"),
    ];

    protected override IEnumerable<Recipe> Stills() =>
    [
        .. Chests.SelectMany(chest => new[]
        {
            Chest($"{chest.Name}-shut", c => RewardChest.Shut(c, chest.Boards, chest.Fittings)),
            Chest($"{chest.Name}-lid", c => RewardChest.OpenLid(c, chest.Boards)),
            Chest($"{chest.Name}-trunk", c => RewardChest.Trunk(c, chest.Boards, chest.Fittings)),
        }),
        Centred("crate-gold", 1040, 1300, SupplyCrate.Golden),
        Centred("counter", 1060, 920, FoodCart.Counter),
        Centred("platter", 280, 90, FoodCart.Platter),
        Centred("price-tag", 330, 620, FoodCart.PriceTag),
        Centred("reel-glass", 760, 480, LuckyMachine.Glass),
        Centred("ticket-common", 840, 220, c => LuckyMachine.Ticket(c, Tone.Teal)),
        Centred("ticket-legendary", 840, 220, c => LuckyMachine.Ticket(c, Tone.Gold)),
        Centred("ticket-mythic", 840, 220, c => LuckyMachine.Ticket(c, Tone.Red)),
        Centred("wheel", 1040, 1040, PrizeWheel.Wheel),
        Centred("trestle", 620, 280, PrizeWheel.Trestle),
        Centred("hilltop", 740, 440, Aftermath.Hilltop),
        Centred("plaster", 100, 80, Aftermath.Plaster),
        Centred("heart", 320, 320, c => c.Picture("heart", new(-150, -150, 150, 150), ink: 10)),
        Centred("fuse-groove", 520, 520, c => Aftermath.Ring(c, Tone.Deep, ink: 9)),
        Centred("fuse", 520, 520, c => Aftermath.Ring(c, Tone.Gold, ink: 0)),
        Centred("new-cell", 620, 440, Comic.NewCell),
        Sky("sunrise", Tone.Blue.Light(.2f), Hue.Ice, Hue.Lamp, Hue.Blush),
        Sky("feast", Tone.Dusk, Hue.Navy, Tone.Purple, Hue.Lamp),
        Sky("dusk", Tone.Dusk, Hue.Navy, Tone.Purple.Dark(.15f), Hue.Blush),
    ];

    static Recipe Centred(string name, int width, int height, Action<SKCanvas> paint) =>
        Recipe.Centred($"runpanels/{name}.png", width, height, paint);

    /// <summary>
    /// All three parts of a chest share one canvas of 608 by 512 and one origin, so they line up
    /// when laid over each other. The origin is 148 units below the middle, or 236.8 pixels once
    /// scaled, which leaves 19.2 pixels under it.
    /// </summary>
    static Recipe Chest(string name, Action<SKCanvas> paint) => Centred(
        $"chest-{name}", (int)(ChestWidth * ChestSharpness), (int)(ChestHeight * ChestSharpness),
        c => c.At(0, 148 * ChestSharpness, paint, ChestSharpness));

    /// <summary>
    /// The colours change only downwards, so a strip 8 pixels wide holds the whole sky and can be
    /// stretched sideways.
    /// </summary>
    static Recipe Sky(string name, params SKColor[] colours) => new($"runpanels/sky-{name}.png", 8, 512, c =>
    {
        using var light = Draw.Down(0, 512, colours);
        c.DrawPaint(light);
    });
}
