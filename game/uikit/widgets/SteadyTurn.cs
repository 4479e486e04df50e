namespace Zolm.Logic.Ui;

/// <summary>Turns its object clockwise for ever.</summary>
public sealed class SteadyTurn : Component
{
    public float SecondsPerTurn = 60;

    protected override void OnUpdate() => Transform.LocalAngle -= 360 * Time.DeltaTime / SecondsPerTurn;
}
