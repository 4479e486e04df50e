namespace Zolm.Logic.Ui;

public static class DraggingUtil
{
    /// <summary>While the guide runs, an item can be dragged only when this is on.</summary>
    public static bool EnableDragging { get; set; } = true;
}
