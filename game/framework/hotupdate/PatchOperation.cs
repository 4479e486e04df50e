namespace Zolm.AssetPatch;

public enum OperationType
{
    Delete = 0,
    Update = 1,
    Add = 2,
}

/// <summary>One step of a patch.</summary>
public sealed class PatchOperation(OperationType operation, VersionInfo versionInfo)
{
    public OperationType Operation => operation;

    /// <summary>The local entry of a deletion, else the server's.</summary>
    public VersionInfo VersionInfo => versionInfo;

    public string URL { get; set; } = "";

    /// <summary>The file's place in the staging folder.</summary>
    public string LocalPath { get; set; } = "";

    /// <summary>Asks the server for the file's size before the download.</summary>
    public bool CalculateFileSize { get; set; }

    /// <summary>The file is deleted, or downloaded and verified.</summary>
    public bool ResultSuccess { get; set; }

    public override string ToString() => $"{operation} : {versionInfo}";
}
