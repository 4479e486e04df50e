namespace Velk.Log;

public sealed partial class DebugLogFileOutput
{
    string tempLogDataPath => Path.Combine(Path.GetDirectoryName(logPath)!, "templogdata.txt");

    /// <summary>The text written so far, read from a copy of the file.</summary>
    public string GetLogMirrorData()
    {
        lock (queueLock)
        {
            File.Copy(logPath, tempLogDataPath, overwrite: true);
            return File.ReadAllText(tempLogDataPath);
        }
    }
}
