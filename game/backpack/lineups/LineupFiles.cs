namespace ScriptsGame.Util;

/// <summary>Where lineups are kept. An id is typed or passed in, so only one that cannot leave its folder makes a path.</summary>
public static class LineupFiles
{
    /// <summary>The editor's, below the working directory.</summary>
    public const string Folder = "EditorBackPackStage";

    public static bool IsId(string? id) =>
        !string.IsNullOrEmpty(id) && id.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '_' or '-');

    public static string PathOf(string id) => $"{Folder}/{NameOf(id)}";

    public static string AssetOf(string id) => $"config/recommendzhenrong/{NameOf(id)}";

    static string NameOf(string id) => IsId(id) ? $"Stage_{id}.txt" : throw new ArgumentException("No lineup has such an id.", nameof(id));
}
