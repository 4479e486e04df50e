namespace Pip.Host;

/// <summary>Keeps a second copy of the program out of the player's folder, where each would save over the other's progress.</summary>
static class DataFolderLock
{
    /// <summary>Makes the folder and holds it until the answer is disposed. The system lets go when the process dies.</summary>
    public static IDisposable Take(string folder)
    {
        var file = Path.Combine(folder, "running.lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            throw new HostException($"游戏已在运行。\nThe game is already running, with its data in {folder}.") { IsForPlayer = true };
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new HostException($"The player's data can't be kept in {folder}: {failure.Message} Try --data.") { IsForPlayer = true };
        }
    }
}
