namespace Zolm.Logic.Ui;

public sealed partial class ScrollViewNevigation
{
    public Transform? TestScrollToItem;

    public void NevigateToVerticalEnd(float durationSecond) =>
        View.TweenValue(() => View.VerticalPosition, position => View.VerticalPosition = position, 0, durationSecond);

    public void TestNevigate()
    {
        if (TestScrollToItem != null) ScrollTo(TestScrollToItem);
    }

    /// <inheritdoc cref="ScrollTo"/>
    public void Nevigate(Transform item, float durationSecond = 0) => ScrollTo(item);
}
