namespace Zolm.Logic.Ui;

public sealed partial class MultiImage
{
    /// <summary>Replaces one of the choices, without showing it.</summary>
    public void SetImageSprite(int index, Sprite sprite)
    {
        if (index >= 0 && index < image.Length) image[index] = sprite;
    }
}
