/*
 * Turns the painters for climates, clouds, logo and chest into named PNG recipes, and packs two
 * animated dioramas as rigs. Each recipe pairs a fixed canvas size with a painter, so a painter's
 * own origin is moved to where that canvas needs it. An entry in Climate.All brings both a sky and
 * a hills picture under its Place name.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The layers of the home and start screens, the logo and the chest of rewards.</summary>
sealed class HomePictureMaker : RigMaker
{
    protected override IEnumerable<string> OwnInputs => [.. FigureMaker.RigInputs, "pictures/places"];

    protected override IEnumerable<PackedRig> Rigs() =>
        [Countryside.Sunshine().Pack("places/rays"), StartScene.Treasure().Pack("places/start-treasure")];

    /// <summary>
    /// The wood is moved up by 1040, so its 460 rows show the start screen from 1040 to 1500.
    /// </summary>
    protected override IEnumerable<Recipe> Stills() =>
    [
        .. Climate.All.SelectMany(LayersOf),
        new("places/clouds.png", Countryside.Width, Countryside.CloudsHeight, Countryside.Clouds),
        new("places/petal.png", 48, 48, Countryside.Petal),
        new("places/flake.png", 32, 32, c => c.Dot(16, 16, 14, 14, Tone.White)),
        new("places/start-wood.png", Countryside.Width, 460, c => c.At(0, -1040, StartScene.Wood)),
        new("places/logo-zh_cn.png", Logo.Width, Logo.Height, Logo.Chinese),
        // The name is written alike in both scripts.
        new("places/logo-zh_tw.png", Logo.Width, Logo.Height, Logo.Chinese),
        new("places/logo-en.png", Logo.Width, Logo.Height, Logo.English),
        new("places/chest.png", 380, 320, c => c.At(190, 308, RewardChest.Paint)),
        ShutChest("shut", Tone.Wood),
        ShutChest("blue", Tone.Blue),
        ShutChest("purple", Tone.Purple),
    ];

    /// <summary>
    /// The chest stands on its origin: 190 is the middle of 380, and 308 leaves 12 rows below its
    /// foot.
    /// </summary>
    static Recipe ShutChest(string name, SKColor boards) =>
        new($"places/chest-{name}.png", 380, 320, c => c.At(190, 308, c => RewardChest.Shut(c, boards, Tone.Gold)));

    /// <summary>
    /// The sky changes only from top to bottom, so 8 columns are enough.
    /// </summary>
    static Recipe[] LayersOf(Climate climate) =>
    [
        new($"places/sky-{climate.Place}.png", 8, Countryside.SkyHeight, c => Countryside.Sky(c, climate)),
        new($"places/hills-{climate.Place}.png", Countryside.Width, Countryside.HillsHeight, c => Countryside.Hills(c, climate)),
    ];
}
