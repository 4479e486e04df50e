using System.Security.Cryptography;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Velk.Util;

/// <summary>Checksums, JSON files, and the deletion of what may not be there.</summary>
public static partial class PathUtil
{
    // Version files are hashed as they are written, so their form must be the same on every system.
    static readonly JsonSerializerOptions FileJson = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        WriteIndented = true,
        IndentSize = 4,
        NewLine = "\n",
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>32 upper-case hexadecimal digits; "" for a file that is missing or can't be read.</summary>
    public static string GetFileMd5(string path)
    {
        if (!File.Exists(path)) return "";
        try
        {
            using var file = File.OpenRead(path);
            return Convert.ToHexString(MD5.HashData(file));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LogUtil.Error("get {0} hash error : {1}", path, failure.Message);
            return "";
        }
    }

    /// <summary>The bytes that <see cref="SaveObjectToJsonFile"/> writes: indented UTF-8 without a byte-order mark.</summary>
    public static byte[] ToJsonBytes(object obj) => JsonSerializer.SerializeToUtf8Bytes(obj, FileJson);

    /// <summary>Replaces the file in one step, so that a crash leaves the old content or the new.</summary>
    public static void SaveObjectToJsonFile(object obj, string path) => SafeFile.Write(path, ToJsonBytes(obj), keepPrevious: false);

    /// <summary>Null for a file that is missing, unreadable or damaged.</summary>
    public static object? LoadObjectFromJsonFile(Type type, string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllText(path), type, FileJson);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            EngineLog.Warning($"{path} counts as missing: {failure.Message}");
            return null;
        }
    }

    public static void DeleteFile(string path)
    {
        if (File.Exists(path)) File.Delete(path);
    }

    public static void DeleteDirectory(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }
}
