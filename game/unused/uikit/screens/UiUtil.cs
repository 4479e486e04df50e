/*
 * Passes the alpha on without clamping it; the image must not be null.
 */
namespace Zolm.Logic.Ui;

public static partial class UiUtil
{
    public static void SetImageAlpha(Image image, float alpha) => image.Alpha = alpha;
}
