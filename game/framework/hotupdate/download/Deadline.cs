using System.Diagnostics;

namespace Zolm.HttpDownload;

/// <summary>An end to waiting for a server, on the machine's own clock: the network doesn't follow the game's.</summary>
/// <param name="seconds">The time that a silent server gets.</param>
/// <param name="mostSeconds">The time that no server gets more than, whatever it sends.</param>
sealed class Deadline(float seconds, float mostSeconds = float.PositiveInfinity)
{
    const float SlowestBytesPerSecond = 4096;

    readonly Stopwatch watch = Stopwatch.StartNew();

    public bool HasPassed => watch.Elapsed.TotalSeconds >= seconds;

    /// <summary>Every byte received buys a little more time. A request whose time is up is cut off, and ends with an error.</summary>
    public bool KeepsWaitingFor(WebRequest request)
    {
        if (request.IsDone) return false;
        if (watch.Elapsed.TotalSeconds >= Math.Min(seconds + request.ReceivedBytes / SlowestBytesPerSecond, mostSeconds)) request.Dispose();
        return true;
    }
}
