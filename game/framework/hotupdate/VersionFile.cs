using System.Text.Json;

namespace Zolm.AssetPatch;

interface IVersionFile
{
    bool IsValid { get; }
}

/// <summary>Reads version files, wherever they come from. One that is damaged or unsafe is logged and counts as absent.</summary>
static class VersionFile
{
    static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    public static T? Read<T>(string path) where T : class, IVersionFile =>
        PathUtil.LoadObjectFromJsonFile(typeof(T), path) is T file ? IfValid(file, path) : null;

    public static T? Parse<T>(byte[] bytes, string url) where T : class, IVersionFile
    {
        try
        {
            // Read as a stream, a byte-order mark is skipped.
            return IfValid(JsonSerializer.Deserialize<T>(new MemoryStream(bytes), Json), url);
        }
        catch (JsonException failure)
        {
            EngineLog.Error($"{url} is refused: {failure.Message}");
            return null;
        }
    }

    static T? IfValid<T>(T? file, string origin) where T : class, IVersionFile
    {
        if (file is { IsValid: true }) return file;
        EngineLog.Error($"{origin} is refused: its version or its list of files is missing, malformed or unsafe");
        return null;
    }
}
