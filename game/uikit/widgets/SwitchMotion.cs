namespace Zolm.Logic.Ui;

/// <summary>Slides a switch's knob to the side of its state.</summary>
public sealed class SwitchMotion : Component
{
    /// <summary>What shows while the switch is on.</summary>
    public SceneObject OnMark = null!;

    public Transform Knob = null!;

    /// <summary>From the middle to either side.</summary>
    public float Travel = 32;

    const float SlideSeconds = .18f;

    bool shownOn;
    float startX;
    float sinceChange;

    // A panel sets its switches while it opens; that must not look like a tap.
    bool isFresh;

    protected override void OnEnable() => isFresh = true;

    protected override void OnLateUpdate()
    {
        if (isFresh || shownOn != OnMark.ActiveSelf)
            (shownOn, startX, sinceChange) = (OnMark.ActiveSelf, Knob.AnchoredPosition.X, isFresh ? SlideSeconds : 0);
        isFresh = false;
        sinceChange += Time.RealDeltaTime;
        var x = float.Lerp(startX, shownOn ? Travel : -Travel, Ease.OutBack.At(sinceChange / SlideSeconds));
        Knob.AnchoredPosition = Knob.AnchoredPosition with { X = x };
    }
}
