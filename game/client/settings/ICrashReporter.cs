namespace Zolm.Logic;

/// <summary>A service that collects crashes. The desktop build has none: there the run log keeps them.</summary>
public interface ICrashReporter
{
    void Start(string appId, string userId, bool debugMode, bool reportsUncaughtExceptions);
}
