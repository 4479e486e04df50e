namespace Velk.Log;

public sealed partial class DebugLogFileOutput
{
    /// <summary>The text written so far, read from a copy of the file.</summary>
    public string GetLogMirrorData()
    {
        lock (queueLock)
        {
            var copy = Path.Combine(Path.GetDirectoryName(logPath)!, "templogdata.txt");
            File.Copy(logPath, copy, overwrite: true);
            return File.ReadAllText(copy);
        }
    }
}
