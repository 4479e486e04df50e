namespace Velk.Util;

/// <summary>Destroys its object when its time is up.</summary>
public sealed class DelayDestroyDirectly : Countdown
{
    protected override void TakeAway() => SceneObject.Destroy();
}
