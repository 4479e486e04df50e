namespace Pip.Host;

/// <summary>
/// Keeps a second copy of the program out of the player's folder, where each would save over the other's progress.
/// The system lets go when the process dies.
/// </summary>
sealed class DataFolderLock : IDisposable
{
    readonly string folder;
    readonly Lock renewal = new();
    FileStream held;

    DataFolderLock(string folder) => (this.folder, held) = (folder, Open(folder));

    /// <summary>Makes the folder and holds it until the answer is disposed.</summary>
    public static DataFolderLock Take(string folder)
    {
        var save = Path.Combine(folder, Preferences.FileName);
        var taken = new DataFolderLock(folder);
        if (MayRead(save)) return taken;
        taken.Dispose();
        throw new HostException($"没有权限读取存档：{save}\nThe game may not read its save. Please allow it to open {save}.");
    }

    /// <summary>Call it before each save: whoever deletes the folder in play deletes the lock, which would let a second copy in.</summary>
    public void Renew()
    {
        lock (renewal)
        {
            // The time is what tells our file from one that a second copy has made in its place.
            if (File.GetLastWriteTimeUtc(held.Name) == File.GetLastWriteTimeUtc(held.SafeFileHandle)) return;
            var renewed = Open(folder);
            held.Dispose();
            held = renewed;
        }
    }

    public void Dispose() => held.Dispose();

    // A save that may not be read is whole: nobody must begin anew over it. What else can be wrong with it, the game deals with.
    static bool MayRead(string save)
    {
        try
        {
            File.OpenRead(save).Dispose();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure is IOException;
        }
    }

    static FileStream Open(string folder)
    {
        var file = Path.Combine(folder, "running.lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            throw new HostException($"游戏已在运行。\nThe game is already running, with its data in {folder}.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new HostException($"The player's data can't be kept in {folder}: {failure.Message} Try --data.");
        }
    }
}
