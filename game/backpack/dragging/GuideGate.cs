namespace Zolm.Logic.Ui;

/// <summary>What a running guide lets the player do with an item.</summary>
static class GuideGate
{
    public static bool IsGuiding => GuideManager.IsGuideRunning();

    /// <summary>A description that opened behind the guide's mask could not be closed.</summary>
    public static bool BlocksTap => IsGuiding && !GuideManager.IsClickTriggerEvent();

    public static bool BlocksPress(int itemId) => IsGuiding && itemId > 0 && !GuideManager.IsAllowToOperBackpackItemId(itemId);

    public static bool BlocksDrag(int itemId) =>
        IsGuiding && (!DraggingUtil.EnableDragging || BlocksPress(itemId) || (itemId > 0 && !GuideManager.IsAbleToDraggingItemId(itemId)));

    public static bool AwaitsTapOn(int itemId) => IsGuiding && itemId > 0 && !BlocksPress(itemId) && GuideManager.IsClickTriggerEvent();

    public static bool AwaitsDropAt(Vector2 screen) =>
        GuideManager.IsDragTriggerEvent() && GuideManager.IsDraggingToExpectedEndScreenPoint(screen);

    public static void Tell(string eventName)
    {
        if (IsGuiding) EventManager.FireEvent(eventName);
    }
}
