namespace Zolm.Logic.Ui;

/// <summary>The row of items in the storage box. They are smaller than on the board, and glide aside when one comes or goes.</summary>
public sealed class StorageShelf : Component
{
    /// <summary>The exponent by which the way that is left shrinks in a second.</summary>
    const float GlideDecay = 20;

    public float ItemScale = .64f;
    public float Gap = 36;

    (int Index, float Width)? keptOpen;

    public int Count => Transform.ChildCount;

    /// <summary>An item that is too tall for the box is smaller still.</summary>
    public float ScaleOf(BackPackItemGeZiCtrl item) =>
        Math.Min(ItemScale, Transform.Height / (item.height * BackPackItemGeZiCtrl.GeZiSize));

    /// <summary>The place in the row for something at a point of the world.</summary>
    public int IndexAt(Vector3 position) => Transform.Children.Count(child => child.Position.X <= position.X);

    /// <summary>The item glides into the row from where it is.</summary>
    public void Take(BackPackItemGeZiCtrl item, int index)
    {
        item.MoveUnder(Transform);
        item.Angle = 0;
        item.Root.SiblingIndex = index;
    }

    /// <summary>Leaves the gap of an item that will be lifted, or the row would slide its twin from under the finger.</summary>
    public void KeepGapOf(BackPackItemGeZiCtrl item) => keptOpen = (item.Root.SiblingIndex, WidthOf(item));

    public void CloseGap() => keptOpen = null;

    /// <summary>Puts an item of the row into its slot at once.</summary>
    public void SkipGlide(BackPackItemGeZiCtrl item) => Arrange(share: 0, item);

    protected override void OnLateUpdate() => Arrange(1 - MathF.Exp(-GlideDecay * Time.RealDeltaTime), atOnce: null);

    void Arrange(float share, BackPackItemGeZiCtrl? atOnce)
    {
        var width = Gap + WidthKeptBefore(Count);
        for (var index = 0; index < Count; index++) width += WidthOf(ItemAt(index)) + Gap;
        Transform.Width = width;

        var left = Gap - width / 2;
        for (var index = 0; index < Count; index++)
        {
            var item = ItemAt(index);
            var slot = new Vector3(left + WidthKeptBefore(index) + WidthOf(item) / 2, 0, 0);
            var isThere = item == atOnce || Vector3.DistanceSquared(item.Root.LocalPosition, slot) < .01f;
            item.Root.LocalPosition = isThere ? slot : Vector3.Lerp(item.Root.LocalPosition, slot, share);
            item.Pulse.RestScale = item == atOnce ? ScaleOf(item) : float.Lerp(item.Pulse.RestScale, ScaleOf(item), share);
            left += WidthOf(item) + Gap;
        }
    }

    float WidthKeptBefore(int index) => keptOpen is { } gap && gap.Index <= index ? gap.Width + Gap : 0;

    BackPackItemGeZiCtrl ItemAt(int index) => BackPackItemGeZiCtrl.On(Transform.GetChild(index))!;

    float WidthOf(BackPackItemGeZiCtrl item) => item.width * BackPackItemGeZiCtrl.GeZiSize * ScaleOf(item);
}
