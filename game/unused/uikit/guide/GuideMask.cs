namespace Zolm.Logic.Ui;

public sealed partial class GuideMask
{
    /// <summary>The mask darkens nothing in either mode; it is only felt.</summary>
    public void SetMaskDarkOrTransparent(bool transparent) => Alpha = 0;
}
