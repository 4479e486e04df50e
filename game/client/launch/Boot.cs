namespace Zolm.Logic;

/// <summary>The game's one entry, for the window and the test driver alike.</summary>
public static class Boot
{
    /// <summary>Loads the boot scene, whose services then wake and launch the game.</summary>
    /// <exception cref="InvalidDataException">The boot scene is not among the shipped files.</exception>
    public static void Start(World world)
    {
        ComponentType.Register(typeof(Boot).Assembly);

        // The asset manager lives on this scene, so the scene is read without it and can name no other asset.
        var file = Path.Combine(world.Platform.ShippedFolder, "Bundles", Platform.BundlePlatform, "scenes.assetbundle");
        var bundle = File.Exists(file) ? Bundle.FromBytes(File.ReadAllBytes(file)) : null;
        if (bundle?.Load("scenes/boot") is not SceneObject scene) throw new InvalidDataException($"{file} is missing or damaged.");
        world.LoadScene(scene);
        bundle.Unload();
    }
}
