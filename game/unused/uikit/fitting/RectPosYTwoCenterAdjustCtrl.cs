namespace ScriptsGame.Ui;

/// <summary>Keeps its object at a height between two others.</summary>
public sealed class RectPosYTwoCenterAdjustCtrl : Component
{
    public Transform UIPanelRootRect = null!;
    public Transform UpRect = null!;
    public Transform DownRect = null!;

    /// <summary>0 is at the upper one, 1 at the lower.</summary>
    public float UpToDownRate = .5f;

    protected override void OnEnable() => Adjust();

    protected override void OnUpdate() => Adjust();

    void Adjust()
    {
        var between = UIPanelRootRect.InverseTransformPoint(Vector3.Lerp(UpRect.Position, DownRect.Position, UpToDownRate));
        Transform.AnchoredPosition = Transform.AnchoredPosition with { Y = between.Y };
    }
}
