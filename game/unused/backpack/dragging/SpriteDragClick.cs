namespace Zolm.Logic.Ui;

public sealed partial class SpriteDragClick
{
    public int collisionCount => contacts.Count;

    public SpriteRenderer GetMySpriteRenderer() => GetComponent<SpriteRenderer>()!;

    /// <summary>Where its last drag began, or before the first one, where it is.</summary>
    public Vector3 GetDragBeforePosOfParent() => Origin.Parent == null ? Transform.Parent!.Position : Origin.Position;

    /// <summary>Whether a drop has pushed other items into the box in this frame.</summary>
    public bool HasAdjustBagToStorage() => frameOfPush == Time.FrameCount;

    public bool IsOperBagItem() => Item?.IsBag ?? false;

    public bool IsDraggingGemstone() => Item?.IsGemStone() ?? false;
}
