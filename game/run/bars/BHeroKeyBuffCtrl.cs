namespace Zolm.Logic.Ui.Battle;

/// <summary>The shield that is counted beside a life bar. A counter shows only while it is above 0.</summary>
public partial class BHeroKeyBuffCtrl : Component
{
    const float ShieldPulse = 1.3f;
    const float PulseSeconds = .15f;

    public Digits TextShieldVal = null!;
    public SceneObject ShieldGo = null!;

    public void SetInitShieldVal(int val) => Count(ShieldGo, TextShieldVal, val);

    /// <summary>The counter jumps to draw the eye.</summary>
    public void RefreshShieldVal(int val) => Count(ShieldGo, TextShieldVal, val, ShieldPulse);

    /// <summary>Closes or opens the gap of a counter that has gone or come.</summary>
    public void ForceRefreshUILayout() => Layout.Rebuild(ShieldGo.Transform.Parent!);

    protected override void OnWake() => SetInitShieldVal(0);

    protected void Count(SceneObject counter, Digits text, int value, float pulse = 1)
    {
        var wasShown = counter.ActiveSelf;
        text.Show(value);
        counter.SetActive(value > 0);
        counter.Transform.StopTweens();
        counter.Transform.LocalScale = Vector3.One;
        if (value > 0 && pulse != 1) counter.Transform.TweenScale(pulse, PulseSeconds).Looped(2, backAndForth: true);
        if (wasShown != value > 0) ForceRefreshUILayout();
    }
}
