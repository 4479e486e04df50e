namespace Zolm.Logic;

/// <summary>The game's one entry, for the window and the test driver alike.</summary>
public static class Boot
{
    /// <summary>Loads the boot scene, whose services then wake and launch the game; or, if asked for, the lineup editor's.</summary>
    public static void Start(World world)
    {
        ComponentType.Register(typeof(Boot).Assembly);

        // The asset manager lives on this scene, so the scene is read without it and can name no other asset.
        var file = Path.Combine(world.Platform.ShippedBundles, "scenes.assetbundle");
        var bundle = Bundle.Open(file);
        var path = world.Platform.Arguments.Contains(LineupEditorScene.Argument) ? "scenes/lineup-editor" : "scenes/boot";
        if (bundle?.Load(path) is SceneObject scene) world.LoadScene(scene);
        else GameLauncher.GiveUp(file);
        bundle?.Unload();
    }
}
