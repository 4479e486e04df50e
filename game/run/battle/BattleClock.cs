namespace Zolm.Logic.Ui.Battle;

/// <summary>Real time, which the speed-up doesn't hasten, but which stands still in a pause. Units strike by it.</summary>
public static class BattleClock
{
    static readonly PerWorld<double> Seconds = new();

    public static float Now => (float)Seconds.Value;

    internal static void Tick()
    {
        if (Time.Scale > 0) Seconds.Value += Time.RealDeltaTime;
    }
}
