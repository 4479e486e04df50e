namespace Pip.Content;

/// <summary>One finished asset: the path by which the game asks for it, and its bytes.</summary>
public sealed record AssetFile(string Path, byte[] Bytes);

/// <summary>Makes one family of assets. The packer finds every maker by itself and runs those whose inputs have changed.</summary>
public abstract class AssetMaker
{
    /// <summary>The files and folders below <c>content/</c> that decide the result, the maker's own code included.</summary>
    public abstract IEnumerable<string> Inputs { get; }

    /// <summary>Runs beside the other makers, on any thread.</summary>
    /// <exception cref="ContentException">An input is wrong.</exception>
    public abstract IEnumerable<AssetFile> Make(ContentFolder content);
}
