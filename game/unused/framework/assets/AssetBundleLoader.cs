namespace Velk.Asset;

public sealed partial class AssetBundleLoader
{
    /// <summary>The bundle's first asset.</summary>
    public EngineObject? MainObject => Bundle is { AssetNames: [var first, ..] } bundle ? bundle.Load(first) : null;
}
