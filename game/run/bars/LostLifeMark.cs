namespace Zolm.Logic.Ui.Battle;

/// <summary>A pale bar behind a life bar that follows it down a moment later, so that one sees how much a blow took.</summary>
public sealed class LostLifeMark : Component
{
    const float HoldSeconds = .35f;
    const float SharePerSecond = .6f;

    public Slider Life = null!;
    public Slider Mark = null!;

    float heldSeconds;

    // Nothing is lost yet: the first frame raises the mark to the life.
    protected override void OnEnable() => Mark.Value = 0;

    protected override void OnLateUpdate()
    {
        if (Mark.Value <= Life.Value) (Mark.Value, heldSeconds) = (Life.Value, 0);
        else if ((heldSeconds += Time.DeltaTime) > HoldSeconds)
            Mark.Value = Math.Max(Mark.Value - SharePerSecond * Time.DeltaTime, Life.Value);
    }
}
