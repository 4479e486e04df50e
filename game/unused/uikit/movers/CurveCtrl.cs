namespace Zolm.Logic.Ui;

/// <summary>Holds an object on the curve that the first four children span.</summary>
public sealed class CurveCtrl : Component
{
    public Transform? mover;

    /// <summary>0 at the first child, 1 at the fourth.</summary>
    public float t;

    readonly BezierSegment curve = new();
    Transform[] ctrlPoints = [];

    public void InitCtrlPoints()
    {
        ctrlPoints = [.. Transform.Children];
        EngineLog.Info($"{ctrlPoints.Length}");
        if (mover != null) return;
        EngineLog.Info("没有移动器");
        Enabled = false;
    }

    protected override void OnWake() => InitCtrlPoints();

    protected override void OnUpdate()
    {
        if (mover == null || ctrlPoints is not [var first, var second, var third, var fourth, ..]) return;
        (curve.begin.anchorPoint, curve.begin.controlPoint) = (first.Position, second.Position);
        (curve.end.controlPoint, curve.end.anchorPoint) = (third.Position, fourth.Position);
        mover.Position = curve.GetPoint(t);
    }
}
