namespace Zolm.Logic.Ui;

/// <summary>
/// The arrow at one end of the storage box while more items lie that way. A full box has hardly a spot to drag it by, and what the
/// player doesn't see is sold with the rest.
/// </summary>
public sealed class StorageEnd : Component
{
    /// <summary>The share of the box's width that one tap scrolls.</summary>
    const float Page = .6f;

    const float ScrollSeconds = .25f;

    public ScrollView Box = null!;
    public Button ButtonMore = null!;

    /// <summary>-1 for the left end, 1 for the right.</summary>
    public int Side;

    Transform View => Box.Content.Parent!;

    /// <summary>How far the row reaches beyond this end.</summary>
    float Beyond => Side * Box.Content.LocalPosition.X + (Box.Content.Width - View.Width) / 2;

    protected override void OnWake() => ButtonMore.OnTap(Scroll);

    protected override void OnLateUpdate() =>
        ButtonMore.SceneObject.SetActive(Box.Content.Width > View.Width && Beyond > Box.Content.GetComponent<StorageShelf>()!.Gap);

    void Scroll()
    {
        Box.StopMoving();
        Box.Content.StopTweens();
        Box.Content.TweenAnchoredX(Box.Content.AnchoredPosition.X - Side * Math.Min(Beyond, Page * View.Width), ScrollSeconds);
    }
}
