/// <summary>While the pointer is held, keeps a target just above the mesh that lies under it.</summary>
public sealed class FollowMouse : Component
{
    public int layerMask = -1;

    /// <summary>Left out, it is the own object.</summary>
    public Transform? target;

    /// <summary>How far from the mesh towards the camera.</summary>
    public float offset = 3;

    public BezierArrow? bezierArrow;

    /// <summary>Shows the arrow for as long as the press lasts.</summary>
    public bool isSetVisiable;

    protected override void OnUpdate()
    {
        if (Pointer.WentDown && isSetVisiable) bezierArrow?.Show();
        if (Pointer.IsHeld && Camera.Main is { } camera)
        {
            var ray = camera.Transform.Forward;
            if (MeshCollider.Raycast(camera.ScreenToWorldPoint(Pointer.Position), ray, layerMask) is { } hit)
                (target ?? Transform).Position = hit - ray * offset;
        }
        if (Pointer.WentUp && isSetVisiable) bezierArrow?.Hide();
    }
}
