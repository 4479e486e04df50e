using System.Text;

namespace Velk.Util;

public static partial class GameUtil
{
    /// <summary>Reads lines "key=value" with lower-cased keys, skipping comments and malformed lines. Null for an empty text.</summary>
    public static Dictionary<string, string>? ParseFileToKeyValueDict(string? content, string splitStr)
    {
        if (string.IsNullOrEmpty(content)) return null;
        Dictionary<string, string> values = [];
        foreach (var line in content.Split('\n'))
        {
            var at = line.IndexOf(splitStr, StringComparison.Ordinal);
            if (at <= 0 || line[0] == '#') continue;
            values[line[..at].Trim().ToLowerInvariant()] = line[(at + 1)..].Replace('\r', ' ').Trim();
        }
        return values;
    }

    /// <summary>The trimmed lines that are not empty.</summary>
    public static List<string> convertToLineStringList(string? fileContent) =>
        [.. (fileContent ?? "").Replace("\r", "").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)];

    public static List<string> convertToLineStringList(byte[]? fileContent) =>
        convertToLineStringList(Encoding.UTF8.GetString(fileContent ?? []));

    /// <summary>Whether two files of "frame=checksum" lines agree. Each difference is logged and added to the hint in red.</summary>
    public static bool CompareCRC(string comparingId, string file1, string file2, StringBuilder hintInfo)
    {
        var first = ParseFileToKeyValueDict(File.ReadAllText(file1), "=") ?? [];
        var second = ParseFileToKeyValueDict(File.ReadAllText(file2), "=") ?? [];
        var agree = true;
        foreach (var frame in first.Keys.Union(second.Keys))
        {
            var (one, other) = (first.GetValueOrDefault(frame, ""), second.GetValueOrDefault(frame, ""));
            if (one == other) continue;
            agree = false;
            var difference = $"not equal frame id: {frame} => {one}/{other}";
            EngineLog.Error($"Verify {comparingId}{difference}");
            if (hintInfo.Length > 0) hintInfo.Append('\n');
            hintInfo.Append($"<color='#ff0000'>Verify {comparingId} {difference}</color>");
        }
        return agree;
    }
}
