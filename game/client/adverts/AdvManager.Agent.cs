namespace Zolm.Logic;

// The advert's state as the agent tells it. Times are real seconds since the start.
public sealed partial class AdvManager
{
    /// <summary>An advert has loaded and has not been shown yet.</summary>
    public bool AdvLoadReady { get; private set; }

    public bool AdvShowing { get; private set; }
    public float AdvShowBeginTime { get; private set; }
    public bool AdvRewardReady { get; private set; }
    public float AdvRewardReadyBeginTime { get; private set; }
    public bool AdvClickedBar { get; private set; }
    public float AdvLastCloseTime { get; private set; }

    // Not at the start hook: the agent may answer within the call that first uses this component.
    protected override void OnWake()
    {
        var bridge = NativeCodeManager.Instance;
        bridge.AddNativeFunctionCallback("onAdLoadSuccess", _ => SetState(isLoaded: true));
        bridge.AddNativeFunctionCallback("onAdLoadFailure", _ => { });
        bridge.AddNativeFunctionCallback("onAdShow", _ => SetState(isShowing: true));
        bridge.AddNativeFunctionCallback("onAdBarClick", _ => AdvClickedBar = true);
        bridge.AddNativeFunctionCallback("onAdRewardNotify", _ => OnRewardNotifyCallback(null, null));
        bridge.AddNativeFunctionCallback("onAdClose", _ => HandleClose());
    }

    void HandleClose()
    {
        SetState();
        AdvLastCloseTime = Time.RealTime;
        OnAdvClosed();
    }

    void SetState(bool isLoaded = false, bool isShowing = false)
    {
        (AdvLoadReady, AdvShowing, AdvRewardReady, AdvClickedBar) = (isLoaded, isShowing, false, false);
        AdvShowBeginTime = isShowing ? Time.RealTime : 0;
    }
}
