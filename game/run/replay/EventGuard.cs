namespace Zolm.Logic.Ui;

/// <summary>Lets a broken event of a fight fail alone. Each fault is logged once, as a fight may hold thousands of them.</summary>
sealed class EventGuard
{
    const int MostFaults = 20;

    readonly HashSet<string> logged = [];

    public void Run<T>(Action<T> step, T subject)
    {
        try
        {
            step(subject);
        }
        catch (Exception failure)
        {
            if (logged.Count < MostFaults && logged.Add(failure.Message))
                EngineLog.Error($"A broken event of the fight is skipped: {failure.Message}\n{failure}");
        }
    }
}
