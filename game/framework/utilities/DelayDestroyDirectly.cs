namespace Velk.Util;

/// <summary>Destroys its object after some game time, counted anew from each activation.</summary>
public sealed class DelayDestroyDirectly : Component
{
    public float delayTime = 2;

    float dueTime;
    bool isCounting;

    /// <summary>Setting it starts the countdown again.</summary>
    public float DelayTime
    {
        get => delayTime;
        set
        {
            delayTime = value;
            StartCountdown();
        }
    }

    /// <summary>Destroys the whole object without waiting. It hides the engine's method, which would remove only the countdown.</summary>
    public new void DestroyNow()
    {
        isCounting = false;
        SceneObject.Destroy();
    }

    protected override void OnEnable() => StartCountdown();

    protected override void OnUpdate()
    {
        if (isCounting && Time.GameTime > dueTime) DestroyNow();
    }

    void StartCountdown() => (isCounting, dueTime) = (true, Time.GameTime + delayTime);
}
