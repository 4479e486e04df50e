namespace Zolm.Logic.Ui;

public static class DraggingUtil
{
    static readonly PerWorld<bool> enableDragging = new(true);

    /// <summary>While the guide runs, an item can be dragged only when this is on.</summary>
    public static ref bool EnableDragging => ref enableDragging.Value;
}
