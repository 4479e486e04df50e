/*
 * Counts frames over a stretch of real time and writes their average rate to a label.
 */
namespace Velk.Util;

/// <summary>Counts frames a second, for developers only.</summary>
public sealed class ShowFPS : Component
{
    const int WantedRate = 60;

    public float f_UpdateInterval = .5f;
    public Label? TextFps;

    float countingSince;
    int frames;

    protected override void OnStart()
    {
        SceneObject.SetActive(AppSetting.IsEnableDevGmDebug());
        // Without this return, the target frame rate would change even where the counter is
        // switched off.
        if (!IsRunning) return;
        EngineLog.Info($"Application.targetFrameRate {Platform.Current.TargetFrameRate}");
        Platform.Current.TargetFrameRate = WantedRate;
        countingSince = Time.RealTime;
    }

    protected override void OnUpdate()
    {
        frames++;
        var seconds = Time.RealTime - countingSince;
        // The second test prevents a division by zero when the interval is set to 0.
        if (seconds < f_UpdateInterval || seconds <= 0) return;
        // The cast drops the fraction: 31 frames in 0.52 seconds show 59.
        TextFps?.Text = $"{(int)(frames / seconds)}";
        (frames, countingSince) = (0, Time.RealTime);
    }
}
