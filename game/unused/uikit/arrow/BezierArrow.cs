namespace Zolm.Logic.Ui;

public sealed partial class BezierArrow
{
    /// <summary>Whether the head is shown.</summary>
    public bool VisiableArrow
    {
        get => elementArrow.LocalScale != Vector3.Zero;
        set => (elementArrow.LocalScale, endOffsetCount) =
            value ? (Vector3.One, endOffsetCountHasArrow) : (Vector3.Zero, endOffsetCountNoArrow);
    }

    public void SetTexture(Sprite texture)
    {
        foreach (var model in points.Concat(sparePoints).Append(elementArrow).Append(pointTemplate.Transform))
            model.GetComponentsInChildren<MeshRenderer>(includeInactive: true).ForEach(mesh => mesh.Texture = texture);
    }
}
