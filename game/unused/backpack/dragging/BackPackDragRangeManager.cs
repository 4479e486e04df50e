namespace Zolm.Logic.Ui;

public sealed partial class BackPackDragRangeManager
{
    public Transform? XiFuRangeRect;

    public static void DoXiFuRangeLimit(Transform rect) => GetInstance()?.XiFuRangeLimit(rect);

    public void XiFuRangeLimit(Transform rect)
    {
        if (XiFuRangeRect != null) UiUtil.KeepInside(rect, XiFuRangeRect);
    }
}
