namespace Zolm.Logic.Ui.Battle;

/// <summary>The <see cref="Time.SeenTime"/> outside pauses, which the speed-up doesn't hasten. Units strike by it.</summary>
public static class BattleClock
{
    static readonly PerWorld<double> Seconds = new();

    public static float Now => (float)Seconds.Value;

    internal static void Tick()
    {
        if (Time.Scale > 0) Seconds.Value += Time.SeenDeltaTime;
    }
}
