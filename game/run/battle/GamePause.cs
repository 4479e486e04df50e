namespace Zolm.Logic.Ui.Battle;

/// <summary>While this is shown, game time stands still, and so do the tweens that run by it.</summary>
public sealed class GamePause : Component
{
    float scaleBefore;

    protected override void OnEnable() => (scaleBefore, Time.Scale) = (Time.Scale, 0);

    protected override void OnDisable()
    {
        // The run's end may have set another by now.
        if (Time.Scale == 0) Time.Scale = scaleBefore;
    }
}
