namespace Velk.Util;

/// <summary>Keeps its object, such as a camera, behind and above a target.</summary>
public abstract class Follower(float distance, float height, float heightDamping) : Component
{
    public Transform? target;
    public float distance = distance;
    public float height = height;
    public float heightDamping = heightDamping;
    public float rotationDamping;

    /// <summary>The place after this frame's share of the way round the target and up to a height.</summary>
    protected Vector3 Behind(Transform followed, float wantedHeight)
    {
        var turn = followed.Angles.Y - Transform.Angles.Y;
        turn -= 360 * MathF.Floor(turn / 360);
        var angle = Transform.Angles.Y + (turn > 180 ? turn - 360 : turn) * Share(rotationDamping);
        var (sin, cos) = float.SinCosPi(angle / 180);
        var ground = followed.Position - new Vector3(sin, 0, cos) * distance;
        return ground with { Y = float.Lerp(Transform.Position.Y, wantedHeight, Share(heightDamping)) };
    }

    static float Share(float damping) => Math.Clamp(damping * Time.DeltaTime, 0, 1);
}

/// <summary>Follows in the fixed steps, above a ground that lies at a height of 60.</summary>
public sealed class SmoothFollow() : Follower(distance: 18, height: 22, heightDamping: 2)
{
    const float GroundHeight = 60;

    /// <summary>It follows only while this is on.</summary>
    public bool testUpdatePerFrame;

    /// <summary>On while something else moves the object.</summary>
    public bool CameraMoving;

    int placedInFrame = -1;

    protected override void OnStart()
    {
        EngineLog.Info($"start camera name{Camera.Main?.Name}");
        EngineLog.Info($"target name{target?.Name}");
    }

    protected override void OnFixedUpdate()
    {
        if (!testUpdatePerFrame || CameraMoving || target == null || placedInFrame == Time.FrameCount) return;
        placedInFrame = Time.FrameCount;
        Transform.Position = Behind(target, GroundHeight + height);
        Transform.LookAt(target.Position with { Y = GroundHeight });
    }
}

/// <summary>Follows after each frame's updates, and can be held on one x.</summary>
public sealed class SmoothFollowInScene() : Follower(distance: 25, height: 40, heightDamping: 4)
{
    public bool hasCameraFixPosX;
    public float cameraFixPosX;

    protected override void OnLateUpdate()
    {
        if (target == null) return;
        var place = Behind(target, target.Position.Y + height);
        Transform.Position = hasCameraFixPosX ? place with { X = cameraFixPosX } : place;
        Transform.LookAt(target.Position);
        if (hasCameraFixPosX) Transform.Angles = Transform.Angles with { Y = 0 };
    }
}
