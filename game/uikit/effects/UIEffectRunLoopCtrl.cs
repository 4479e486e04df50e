namespace Zolm.Logic.Ui;

/// <summary>Replays one effect at a fixed interval, before the effect camera.</summary>
public sealed class UIEffectRunLoopCtrl : Component
{
    const int EffectCameraLayer = 13;

    public SceneObject effectGo = null!;
    public float LoopDuration = 3;

    public bool IsWorking { get; private set; }

    /// <summary>Plays the effect now, and then again and again.</summary>
    public void BeginShow()
    {
        StopShow(disable: true);
        IsWorking = true;
        if (IsRunning) StartTask(Replay());
    }

    /// <summary>Ends the replays; the last one plays on unless it is disabled, too.</summary>
    public void StopShow(bool disable)
    {
        IsWorking = false;
        StopAllTasks();
        if (disable) effectGo.SetActive(false);
    }

    protected override void OnWake()
    {
        effectGo.SetActive(false);
        effectGo.Layer = EffectCameraLayer;
    }

    // Hiding the camera ends the task, but not the show.
    protected override void OnEnable()
    {
        if (IsWorking) BeginShow();
    }

    IEnumerator Replay()
    {
        while (true)
        {
            UiUtil.Restart(effectGo);
            yield return new WaitForSeconds(LoopDuration);
        }
    }
}
