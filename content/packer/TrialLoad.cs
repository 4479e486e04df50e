/*
 * Feeds all assets through the base class's Load, gathering faults in the caller's list and, by a
 * stack of the loads under way, the pairs in References.
 */
using Pip.Engine;

namespace Pip.Content;

/// <summary>Loads every asset as the game would, which finds what is broken or missing, and notes which asset names which.</summary>
sealed class TrialLoad(AssetSet assets, List<string> faults) : AssetSource
{
    readonly Stack<string> loading = [];

    public List<(string From, string To)> References { get; } = [];

    public override IReadOnlySet<string> TextKeys { get; } = TextMaker.KeysIn(assets);

    public void LoadAll()
    {
        using var world = new World(new Platform(Path.GetTempPath()));
        // A whole PNG ends with the type IEND and a checksum of four bytes, which the range cuts
        // off before comparing.
        foreach (var asset in assets.All)
            if (Load(asset.Path) is Sprite && !asset.Bytes.AsSpan(..^4).EndsWith("IEND"u8))
                ReportFault($"{asset.Path}: the picture breaks off");
    }

    public override byte[]? BytesOf(string path) => assets.Contains(path) ? assets.Bytes(path) : null;

    public override void ReportFault(string fault) => faults.Add(fault);

    public override EngineObject? Load(string path)
    {
        // Must come before the push, while the top is still the asset that asks. A load from
        // LoadAll finds the stack empty and notes nothing.
        if (loading.TryPeek(out var from)) References.Add((from, path));
        loading.Push(path);
        var asset = base.Load(path);
        loading.Pop();
        return asset;
    }
}
