namespace Zolm.AssetPatch;

/// <summary>One file of a release. The fields are the members of its entry in the detail file.</summary>
public sealed record VersionInfo()
{
    /// <summary>Below the bundle folder, with "/" between folders.</summary>
    public string path = "";

    public int size;

    /// <summary>The file's MD5 in upper case. Without one the file is never verified.</summary>
    public string hash = "";

    public VersionInfo(string path, int size, string hash) : this() => (this.path, this.size, this.hash) = (path, size, hash);

    /// <summary>The path comes from a server: on no system may it leave the bundle folder or name a version file.</summary>
    internal bool HasSafePath =>
        !string.IsNullOrEmpty(path)
        && path.Split('/').All(IsPlainName)
        && path.Split('/')[0].ToLowerInvariant() is not (VersionSnapshot.FileName or VersionDetail.FileName);

    public override string ToString() => $"path = {path}, size = {size}, hash = {hash}";

    // Windows drops dots and blanks at a name's end, and takes a few names for devices.
    static bool IsPlainName(string name) =>
        name is [.., not ('.' or ' ')]
        && !name.Any(letter => char.IsControl(letter) || "\\:*?\"<>|".Contains(letter))
        && name.Split('.')[0].ToUpperInvariant()
            is not ("CON" or "PRN" or "AUX" or "NUL" or ['C', 'O', 'M', <= '9'] or ['L', 'P', 'T', <= '9']);
}
