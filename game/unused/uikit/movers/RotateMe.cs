namespace Velk.Util;

/// <summary>Turns its object about three axes, in degrees a second. It begins anew each time that it is enabled.</summary>
public sealed class RotateMe : Component
{
    public float rotationSpeedX;
    public float rotationSpeedY = 90;
    public float rotationSpeedZ;

    Vector3 firstAngles;
    Vector3 speed;

    /// <summary>Puts changed speeds into force.</summary>
    public void SetRotateSpeed() => speed = new Vector3(rotationSpeedX, rotationSpeedY, rotationSpeedZ);

    protected override void OnWake() => firstAngles = Transform.Angles;

    protected override void OnEnable()
    {
        SetRotateSpeed();
        Transform.Angles = firstAngles;
    }

    protected override void OnUpdate() => Transform.LocalAngles += speed * Time.DeltaTime;
}
