/*
 * Indexes finished assets by path; asking for the bytes or text of a missing one throws rather
 * than gives null.
 */
using System.Text;

namespace Pip.Content;

/// <summary>All finished assets, found by path without regard to case, as the game finds them.</summary>
public sealed class AssetSet
{
    readonly SortedDictionary<string, AssetFile> files = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// "Board/A.png" and "board/a.png" are one path here, so the second of them throws.
    /// </summary>
    public AssetSet(IEnumerable<AssetFile> assets)
    {
        foreach (var asset in assets)
            if (!files.TryAdd(asset.Path, asset)) throw new ContentException($"{asset.Path}: made twice");
    }

    public IEnumerable<AssetFile> All => files.Values;

    public bool Contains(string path) => files.ContainsKey(path);

    /// <summary>
    /// Hands out the stored array itself, not a copy.
    /// </summary>
    public byte[] Bytes(string path) =>
        files.TryGetValue(path, out var file) ? file.Bytes : throw new ContentException($"{path}: there is no such asset");

    public string Text(string path) => Encoding.UTF8.GetString(Bytes(path));
}
