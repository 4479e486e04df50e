namespace Zolm.Logic.Ui;

public sealed partial class UISystemNotify
{
    /// <inheritdoc cref="MarqueeLines.Showing"/>
    public string? PaoMaDengShowingMsg => marquee.Showing;

    /// <summary>What the image of something disabled is drawn with.</summary>
    public Material ImageGrayMaterial => Material.Grey;

    /// <inheritdoc cref="UiUtil.SetImageNormalOrGrayState"/>
    public void SetImageNormalOrGrayState(Image? image, bool gray) => UiUtil.SetImageNormalOrGrayState(image, gray);

    public bool IsImageGray(Image? image) => UiUtil.IsImageGray(image);

    /// <inheritdoc cref="ShowPaoMaDeng"/>
    public static void ShowPaoMaDengMessage(string? msg) => Instance?.ShowPaoMaDeng(msg);

    /// <summary>Queues a line for the banner, unless it is empty.</summary>
    public void ShowPaoMaDeng(string? msg) => marquee.Add(msg);

    /// <inheritdoc cref="MarqueeLines.Seconds"/>
    public float GetPaoMaDengMessageShowTime() => marquee.Seconds;
}
