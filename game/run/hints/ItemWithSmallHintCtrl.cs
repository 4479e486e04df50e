namespace Zolm.Logic.Ui.Battle;

/// <summary>A picture with a short text.</summary>
public sealed partial class ItemWithSmallHintCtrl : Component
{
    public Image Icon = null!;
    public Label TextHint = null!;

    public void RefreshContent(string hint) => TextHint.Text = hint;
}
