namespace Zolm.Logic.Ui;

/// <summary>Swallows every touch but those in its <see cref="TargetArea"/>, which lets them through also while it is hidden.</summary>
public sealed partial class GuideMask : HoleShade
{
    static readonly PerWorld<GuideMask?> self = new();

    /// <summary>The entries of this list, which the shipped window leaves out, get a hole of a fixed size.</summary>
    public const string AdjustPath =
        "Canvas/UIBackPackItemDescription/BackPackItemDescContent/ScrollViewPanelAbleToComposite/Viewport/Content/";

    static readonly Vector2 AdjustedSize = new(80, 100);

    public Transform TargetArea = null!;

    Vector3 restingPlace;
    bool hasTarget;

    public static GuideMask? Self { get => self.Value; private set => self.Value = value; }

    public void Init()
    {
        // It darkens nothing, and is only felt.
        (restingPlace, Alpha) = (TargetArea.Position, 0);
        Self = this;
        Close();
    }

    public void Show() => SceneObject.SetActive(true);

    public void Close() => SceneObject.SetActive(false);

    /// <summary>The hole; none before the first hint.</summary>
    public Transform? GetTarget() => hasTarget ? TargetArea : null;

    public void ResetTargetAreaToOriginalPos() => TargetArea.Position = restingPlace;

    public void SetHintTargetClickAreaSceneObject(bool show) => TargetArea.SceneObject.SetActive(show);

    /// <summary>Lays the hole over a target.</summary>
    public void PlayHintClickTarget(Transform target, string? targetSceneObjectPathId)
    {
        Show();
        var bounds = target.BoundsIn(Transform);
        TargetArea.AnchoredPosition = bounds.Center;
        TargetArea.Size = targetSceneObjectPathId?.StartsWith(AdjustPath, StringComparison.Ordinal) == true ? AdjustedSize : bounds.Size;
        SetHintTargetClickAreaSceneObject(true);
        hasTarget = true;
        RefreshView();
    }

    public override bool Contains(Vector2 local) => Transform.Rect.Contains(local) && !TargetArea.BoundsIn(Transform).Contains(local);

    protected override void OnLateUpdate() => RefreshView();

    void RefreshView() => Hole = hasTarget && TargetArea.SceneObject.ActiveSelf ? TargetArea.BoundsIn(Transform) : default;
}
