namespace Velk.Util;

/// <summary>Takes its object away after some game time, counted anew from each activation.</summary>
public abstract class Countdown : Component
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
            Restart();
        }
    }

    /// <summary>
    /// Takes the whole object away without waiting. It hides the engine's method on purpose: as an override,
    /// <see cref="EngineObject.Destroy"/> would take the object away instead of taking the countdown off it.
    /// </summary>
    public new void DestroyNow()
    {
        isCounting = false;
        TakeAway();
    }

    protected abstract void TakeAway();

    protected override void OnEnable() => Restart();

    protected override void OnUpdate()
    {
        if (isCounting && Time.GameTime > dueTime) DestroyNow();
    }

    void Restart() => (isCounting, dueTime) = (true, Time.GameTime + delayTime);
}
