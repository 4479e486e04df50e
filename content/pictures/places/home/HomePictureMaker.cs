using Pip.Content.Figures;

namespace Pip.Content.Places;

/// <summary>The layers of the home and start screens, the logo, the chest of rewards and the window's icon.</summary>
sealed class HomePictureMaker : PictureMaker
{
    protected override IEnumerable<string> OwnInputs => ["pictures/figures", "pictures/places"];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        new("places/sky.png", 8, Backdrop.SkyHeight, Backdrop.Sky),
        new("places/rays.png", Backdrop.RaysSide, Backdrop.RaysSide, Backdrop.Rays),
        new("places/clouds.png", Backdrop.Width, Backdrop.CloudsHeight, Backdrop.Clouds),
        new("places/hills.png", Backdrop.Width, Backdrop.HillsHeight, Backdrop.Hills),
        new("places/start-crowd.png", Backdrop.Width, 640, c => c.At(0, -980, StartScene.Crowd)),
        new("places/start-treasure.png", Backdrop.Width, 480, c => c.At(0, -660, StartScene.Treasure)),
        new("places/logo-zh_cn.png", Logo.Width, Logo.Height, Logo.Chinese),
        // The name is written alike in both scripts.
        new("places/logo-zh_tw.png", Logo.Width, Logo.Height, Logo.Chinese),
        new("places/logo-en.png", Logo.Width, Logo.Height, Logo.English),
        new("places/chest.png", 380, 320, c => c.At(190, 308, RewardChest.Paint)),
        new("places/app-icon.png", 256, 256, c => c.FramedPortrait(256, new(-176, 204, Tone.Teal), new HeroPip().Paint)),
    ];
}
