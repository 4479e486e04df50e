/// <summary>An arrow for aiming: small models run along a curve from one anchor to another, where the head is.</summary>
public sealed partial class BezierArrow : Component
{
    public enum StateType
    {
        None,

        /// <summary>It follows its anchors.</summary>
        Set,

        /// <summary>Its points fly off the end.</summary>
        Forward,

        /// <summary>Its points run back into the start.</summary>
        Backward,
    }

    public StateType stateType = StateType.Set;
    public Transform beginAnchor = null!;
    public Transform beginControl = null!;
    public Transform endAnchor = null!;
    public Transform endControl = null!;
    public SceneObject display = null!;
    public Transform elementArrow = null!;
    public SceneObject pointTemplate = null!;
    public Transform container = null!;

    /// <summary>Places the control points by these directions, in units of the anchors' distance.</summary>
    public bool calculateControl;
    public Vector3 beginControlDirection = new(-.1f, .3f, .4f);
    public Vector3 endControlDirection = new(.1f, .1f, .3f);
    public Vector3 worldUp = Vector3.UnitY;

    // A point's length and the gap after it; the share of the curve that it runs in a second.
    public float size = 1;
    public float gap = 1;
    public float speed = 1;

    // So many points' worth of the curve stay free at its end.
    public float endOffsetCountNoArrow;
    public float endOffsetCountHasArrow;
    public float endOffsetCount;

    // Over so many points they grow or fade in at the start, and out at the end.
    public int transitionCount = 2;
    public bool transitionScale = true;
    public bool transitionAlpha;
    public bool resetCenterTransition = true;
    public float alpha = 1;

    readonly BezierSegment curve = new();
    readonly List<Transform> points = [];
    readonly Stack<Transform> sparePoints = [];
    (Vector3 Begin, Vector3 End)? firstDirections;
    float offset;

    public int pointCount { get; private set; }

    /// <summary>How far along the curve the points run; never nothing, as their places wrap by it.</summary>
    public float MaxT => Math.Max(1 - endOffsetCount / Math.Max(pointCount, 1), .001f);

    public bool Visiable
    {
        get => display.ActiveSelf;
        set
        {
            if (!value) RetireFrom(pointCount = 0);
            display.SetActive(value);
        }
    }

    /// <summary>Whether the head is shown.</summary>
    public bool VisiableArrow
    {
        get => elementArrow.LocalScale != Vector3.Zero;
        set => (elementArrow.LocalScale, endOffsetCount) =
            value ? (Vector3.One, endOffsetCountHasArrow) : (Vector3.Zero, endOffsetCountNoArrow);
    }

    float ShareOfPoint => 1f / Math.Max(pointCount, 1);

    public float GetT(int i, int count) => Wrapped(offset + MaxT * i / count, MaxT);

    public Vector3 GetPoint(int i, int count) => curve.GetPoint(GetT(i, count));

    public void Show()
    {
        if (firstDirections is { } first) (beginControlDirection, endControlDirection) = first;
        Switch(StateType.Set);
    }

    public void Hide() => Switch(StateType.None);

    public void SetTexture(Sprite texture)
    {
        foreach (var model in points.Concat(sparePoints).Append(elementArrow).Append(pointTemplate.Transform))
            model.GetComponentsInChildren<MeshRenderer>(includeInactive: true).ForEach(mesh => mesh.Texture = texture);
    }

    protected override void OnStart() => firstDirections = (beginControlDirection, endControlDirection);

    protected override void OnUpdate()
    {
        if (stateType == StateType.Set) Set();
        else if (stateType == StateType.Forward) DoForward();
        else if (stateType == StateType.Backward) DoBackward();
    }

    static float Wrapped(float value, float period) => value - MathF.Floor(value / period) * period;

    void Switch(StateType state)
    {
        (stateType, offset, Visiable) = (state, 0, state == StateType.Set);
        elementArrow.SceneObject.SetActive(Visiable);
    }

    void Set()
    {
        Bend(beginControlDirection, endControlDirection);
        (curve.begin.anchorPoint, curve.end.anchorPoint) = (beginAnchor.Position, endAnchor.Position);
        pointCount = Math.Max((int)((curve.LineDistance - endOffsetCount * size) / (size + gap)), 1);
        while (points.Count < pointCount) points.Add(sparePoints.TryPop(out var spare) ? spare : pointTemplate.CopyTo(container).Transform);
        RetireFrom(pointCount);
        for (var i = 0; i < pointCount; i++) SetItem(points[i], i);
        offset += Time.DeltaTime * speed;

        elementArrow.Position = endAnchor.Position;
        LookAway(elementArrow, pointCount == 1 ? beginAnchor.Position : curve.GetPoint(.99f));
        elementArrow.SceneObject.SetActive(true);
    }

    void Bend(Vector3 atBegin, Vector3 atEnd)
    {
        if (calculateControl)
        {
            Reach(beginControl, beginAnchor.Position, endAnchor.Position, atBegin);
            Reach(endControl, endAnchor.Position, beginAnchor.Position, atEnd);
        }
        (curve.begin.controlPoint, curve.end.controlPoint) = (beginControl.Position, endControl.Position);
    }

    // The curve bends to the side that the arrow points to.
    void Reach(Transform control, Vector3 anchor, Vector3 other, Vector3 direction)
    {
        control.Position = anchor;
        control.LookAt(other, worldUp);
        var length = Vector3.Distance(anchor, other);
        control.Position = control.TransformPoint(direction * new Vector3(other.X - anchor.X, length, length));
    }

    void SetItem(Transform point, int number)
    {
        var (t, fadeLength) = (GetT(number, pointCount), ShareOfPoint * transitionCount);
        var fadeOutFrom = 1 - (endOffsetCount + 1) * ShareOfPoint;
        point.SceneObject.SetActive(true);
        point.Position = curve.GetPoint(t);
        point.LocalScale = Vector3.One;
        if (t < fadeLength) point.LookAt(GetPoint(number + 1, pointCount), worldUp);
        else LookAway(point, GetPoint(number - 1, pointCount));

        var gone = fadeLength > 0 ? (t - fadeOutFrom) / fadeLength : 0;
        if (t < fadeLength) Shade(point, t / fadeLength, t / fadeLength * alpha);
        else if (t > fadeOutFrom) Shade(point, 1 - gone, 1 - gone * alpha);
        else if (resetCenterTransition) Shade(point, 1, alpha);
    }

    void LookAway(Transform model, Vector3 from) => model.LookAt(2 * model.Position - from, worldUp);

    void Shade(Transform point, float length, float opacity)
    {
        if (transitionScale) point.LocalScale = new Vector3(1, 1, length);
        if (transitionAlpha) point.GetComponentInChildren<MeshRenderer>()?.Alpha = opacity;
    }

    void RetireFrom(int first)
    {
        while (points.Count > first) Retire(points.Count - 1);
    }

    void Retire(int index)
    {
        Shade(points[index], 1, alpha);
        points[index].SceneObject.SetActive(false);
        sparePoints.Push(points[index]);
        points.RemoveAt(index);
    }
}
