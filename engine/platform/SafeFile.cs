namespace Pip.Engine;

/// <summary>Files that survive being cut off at any moment: a reader finds the new content or the one before, never a part.</summary>
public static class SafeFile
{
    /// <summary>Writes a temporary file, flushes it to the disk and renames it over the old one.</summary>
    /// <param name="path">The file; its folder is made if need be.</param>
    /// <param name="bytes">The whole content.</param>
    /// <param name="keepPrevious">Whether the old content stays at <see cref="PreviousOf"/>.</param>
    /// <param name="isSecret">Whether nobody but the user may read the file.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool keepPrevious = true, bool isSecret = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var temporary = path + ".new";
        File.Delete(temporary);

        // On Windows the user's own data folder is closed to others already.
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var file = new FileStream(temporary, options))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            if (keepPrevious && File.Exists(path)) File.Move(path, PreviousOf(path), overwrite: true);
            File.Move(temporary, path, overwrite: true);
        }
        catch
        {
            // On a full disk, half a file would take the room that the next save needs.
            File.Delete(temporary);
            throw;
        }
    }

    public static string PreviousOf(string path) => path + ".previous";

    /// <summary>The newest content that reads and parses, or none. A file that doesn't is logged and set aside as "name.damaged".</summary>
    /// <param name="path">The file.</param>
    /// <param name="parse">Throws to refuse the content.</param>
    /// <param name="damaged">Where the files that were refused lie now, the newest first.</param>
    public static T? Read<T>(string path, Func<byte[], T> parse, out List<string> damaged) where T : class
    {
        damaged = [];
        foreach (var file in (string[])[path, PreviousOf(path)])
        {
            if (!File.Exists(file)) continue;
            try
            {
                return parse(File.ReadAllBytes(file));
            }
            catch (Exception failure)
            {
                var isSetAside = TrySetAside(file);
                damaged.Add(isSetAside ? file + ".damaged" : file);
                EngineLog.Error($"{file} is damaged or unreadable{(isSetAside ? " and was set aside" : "")}: {failure.Message}");
            }
        }
        return null;
    }

    // Left in its place, it would be gone after two saves, though it may only have been locked.
    static bool TrySetAside(string file)
    {
        try
        {
            File.Move(file, file + ".damaged", overwrite: true);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
