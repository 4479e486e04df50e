using System.Diagnostics;

namespace Zolm.HttpDownload;

/// <summary>An end to waiting for a server, on the machine's own clock: the network doesn't follow the game's.</summary>
sealed class Deadline(float seconds)
{
    const float SlowestBytesPerSecond = 256;

    readonly Stopwatch watch = Stopwatch.StartNew();

    public bool HasPassed => watch.Elapsed.TotalSeconds >= seconds;

    /// <summary>Every byte received buys a little more time. A request whose time is up is cut off, and ends with an error.</summary>
    public bool KeepsWaitingFor(WebRequest request)
    {
        if (request.IsDone) return false;
        if (watch.Elapsed.TotalSeconds >= seconds + request.ReceivedBytes / SlowestBytesPerSecond) request.Dispose();
        return true;
    }
}
