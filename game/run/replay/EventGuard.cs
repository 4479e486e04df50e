namespace Zolm.Logic.Ui;

/// <summary>Lets a broken event of a fight fail alone. Only the first is logged, as a fight may hold thousands of them.</summary>
sealed class EventGuard
{
    bool hasLogged;

    public void Run<T>(Action<T> step, T subject)
    {
        try
        {
            step(subject);
        }
        catch (Exception failure)
        {
            if (!hasLogged) EngineLog.Error($"Broken events of the fight are skipped. The first: {failure.Message}\n{failure}");
            hasLogged = true;
        }
    }
}
