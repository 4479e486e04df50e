namespace Zolm.Logic;

/// <summary>A service that collects crashes.</summary>
public interface ICrashReporter
{
    void Start(string appId, string userId, bool debugMode, bool reportsUncaughtExceptions);
}
