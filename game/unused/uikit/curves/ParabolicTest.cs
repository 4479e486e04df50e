namespace Zolm.Logic.Ui.Animation;

/// <summary>For trying out an arc: moves its object from one transform to another, both of which may move.</summary>
public sealed class ParabolicTest : Component
{
    public Transform beginTransform = null!;
    public Transform toTargetTransform = null!;
    public float duration = 3;
    public float progress;

    /// <summary>How far along the way, from each end, the handles stand.</summary>
    public float p1Rate = .2f;

    public float p2Rate = .3f;

    /// <summary>How far the handles are raised, in z.</summary>
    public float height = 2;

    /// <summary>Markers for the two handles; <see cref="Test1"/> places the first.</summary>
    public Transform? p1Transform;

    public Transform? p2Transform;

    public Vector3 p1 => Vector3.Lerp(beginTransform.Position, toTargetTransform.Position, p1Rate) + Vector3.UnitZ * height;

    public Vector3 p2 => Vector3.Lerp(toTargetTransform.Position, beginTransform.Position, p2Rate) + Vector3.UnitZ * height;

    /// <summary>Puts the marker at the foot of the first handle.</summary>
    public void Test1() => p1Transform?.Position = p1 - Vector3.UnitZ * height;

    protected override void OnUpdate()
    {
        progress = duration > 0 ? Math.Min(progress + Time.DeltaTime / duration, 1) : 1;
        Transform.Position = GameUtil.GetPointOnBezierCurve(beginTransform.Position, p1, p2, toTargetTransform.Position, progress);
    }
}
