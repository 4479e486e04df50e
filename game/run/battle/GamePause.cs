namespace Zolm.Logic.Ui.Battle;

/// <summary>While any of these is shown, game time stands still, and so do the tweens that run by it.</summary>
public sealed class GamePause : Component
{
    protected override void OnEnable() => Time.Pauses.Add(this);

    protected override void OnDisable() => Time.Pauses.Remove(this);
}
