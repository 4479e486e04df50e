namespace Velk.Util;

/// <summary>Keeps a window as high as its laid-out content, and a margin more.</summary>
public sealed class ScrollViewSizeYAutoAdjust : Component
{
    public LayoutGroup Layout = null!;
    public Transform rootWinRect = null!;
    public float rootWinAdjustSizeDelta = 400;
    public bool EnableAutoChange;

    /// <summary>Stands for the content in the first frame, before that has been laid out.</summary>
    public float minY = 946;

    bool hasAdjusted;

    protected override void OnUpdate()
    {
        if (!EnableAutoChange) return;
        var content = hasAdjusted ? (Pip.Engine.Layout.ContentSize(Layout.Transform, 1) ?? 0) + Layout.Padding.Total.Y : minY;
        var height = content + rootWinAdjustSizeDelta;
        if ((int)rootWinRect.SizeDelta.Y != (int)height) rootWinRect.SizeDelta = rootWinRect.SizeDelta with { Y = height };
        hasAdjusted = true;
    }
}
