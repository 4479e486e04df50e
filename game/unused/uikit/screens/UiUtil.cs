namespace Zolm.Logic.Ui;

public static partial class UiUtil
{
    public static bool IsImageGray(Image? image) => image is { Material: Material.Grey };

    public static void SetImageAlpha(Image image, float alpha) => image.Alpha = alpha;
}
