namespace Pip.Tools;

/// <summary>All bundles that ship with the program, opened in the running world without the game's asset manager.</summary>
sealed class ShippedAssets : AssetSource
{
    readonly List<Bundle> bundles;

    public ShippedAssets()
    {
        var files = Directory.GetFiles(Path.Combine(Platform.Current.ShippedFolder, "Bundles", Platform.BundlePlatform), "*.assetbundle");
        bundles = [.. files.Select(file => Bundle.Open(file) ?? throw new InvalidDataException($"{file} is damaged."))];
        ComponentType.Register(typeof(Zolm.Logic.Boot).Assembly);

        // Labels that name no font take the first that was read.
        Load("Fonts/gamefont.TTF");
    }

    public override byte[]? BytesOf(string path) => Holder(path)?.BytesOf(path);

    public override EngineObject? Load(string path) => Holder(path)?.Load(path);

    Bundle? Holder(string path) => bundles.Find(bundle => bundle.Contains(path));
}
