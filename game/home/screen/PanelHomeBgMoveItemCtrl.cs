namespace Zolm.Logic.Ui;

/// <summary>Lets its children, two or more evenly spaced tiles, drift down to the right as an endless strip.</summary>
public sealed class PanelHomeBgMoveItemCtrl : Component
{
    /// <summary>World units a second, along each axis.</summary>
    public float movementSpeed = .1f;

    protected override void OnUpdate()
    {
        Transform.Position += new Vector3(1, -1, 0) * movementSpeed * Time.DeltaTime;
        if (Transform.Children is not [var first, _, ..] || Camera.Main is not { } camera) return;
        if (!new Rect(default, Screen.Size).Contains(camera.WorldToScreenPoint(first.Position))) return;

        var last = Transform.Children[^1];
        var step = last.AnchoredPosition - Transform.Children[^2].AnchoredPosition;
        last.AnchoredPosition = first.AnchoredPosition - step;
        last.SetAsFirstSibling();
    }
}
