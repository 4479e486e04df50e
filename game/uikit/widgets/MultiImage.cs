namespace Zolm.Logic.Ui;

/// <summary>Shows one of a list of pictures in an image.</summary>
public sealed partial class MultiImage : Component
{
    public Sprite[] image = [];
    public int imageIndex;
    public Image? target;
    public bool setNativeSize;

    /// <summary>An index below 0 shows the first picture; one past the end leaves the picture as it is.</summary>
    public void SetImageIndex(int index)
    {
        if (target == null) return;
        imageIndex = index;
        if (Math.Max(index, 0) >= image.Length) return;
        target.Sprite = image[Math.Max(index, 0)];
        if (setNativeSize) target.SetNativeSize();
    }

    protected override void OnStart() => SetImageIndex(imageIndex);
}
