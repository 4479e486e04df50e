namespace Zolm.Logic.Ui.Battle;

/// <summary>Turns a bullet's picture so that its top points the way it flies.</summary>
public sealed class FacesFlight : Component
{
    Vector3 before;

    protected override void OnEnable() => before = Transform.Position;

    protected override void OnLateUpdate()
    {
        var step = Transform.Position - before;
        before = Transform.Position;
        if (step != default) Transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(step.Z + step.Y, step.X)) - 90;
    }
}
