namespace Zolm.Logic.Ui.Battle;

/// <summary>Keeps its object turning, by <see cref="velocity"/> times <see cref="smooth"/> degrees a second.</summary>
public sealed class LoopRotation : Component
{
    public Vector3 velocity;
    public float smooth = 100;

    public void SetLocalRotation(Vector3 rotation) => Transform.LocalAngles = rotation;

    protected override void OnUpdate() => Transform.LocalAngles += velocity * smooth * Time.DeltaTime;
}
