/// <summary>Makes the head and the point of a <see cref="BezierArrow"/> from two models.</summary>
public sealed class BezierArrowModelSettting : Component
{
    public SceneObject? templateModelArrow;
    public Transform? arrowParent;
    public Vector3 arrowPosition;
    public Vector3 arrowRotation;
    public Vector3 arrowScale = Vector3.One;

    public SceneObject? templateModelBox;
    public Transform? boxParent;
    public Vector3 boxPosition;
    public Vector3 boxRotation;
    public Vector3 boxScale = Vector3.One;

    public int layer = 5;

    /// <summary>The renderer whose look both get.</summary>
    public MeshRenderer? material;

    bool isInit;

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        Make(templateModelArrow, arrowParent, arrowPosition, arrowRotation, arrowScale);
        Make(templateModelBox, boxParent, boxPosition, boxRotation, boxScale);
    }

    protected override void OnStart() => Init();

    void Make(SceneObject? template, Transform? parent, Vector3 position, Vector3 angles, Vector3 scale)
    {
        if (template?.CopyTo(parent) is not { } model) return;
        (model.Transform.LocalPosition, model.Transform.LocalAngles, model.Transform.LocalScale) = (position, angles, scale);
        model.SetActive(true);
        foreach (var part in model.GetComponentsInChildren<Transform>(includeInactive: true))
        {
            part.SceneObject.Layer = layer;
            if (material != null) part.GetComponent<MeshRenderer>()?.TakeMaterialOf(material);
        }
    }
}
