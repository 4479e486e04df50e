/*
 * Shows one buff's layer count as a badge: the manager fills a new copy through SetBuffVal and
 * sends later counts to RefreshNewVal, which writes the text, then pulses or removes the badge.
 */
namespace Zolm.Logic.Ui;

/// <summary>The badge of one buff, with its layers.</summary>
public sealed class BackPackBuffCtrl : Component
{
    public Image spriteRendererAttr = null!;
    public Label TextVal = null!;

    BackPackBuffManagerCtrl manager = null!;

    public BackpackAttr attr { get; private set; }

    public void SetBuffVal(BackPackBuffManagerCtrl itsManager, BackpackAttr itsAttr, int value, Sprite picture)
    {
        (manager, attr, spriteRendererAttr.Sprite) = (itsManager, itsAttr, picture);
        RefreshNewVal(value);
    }

    public void RefreshNewVal(int value)
    {
        RefreshTextVal(value);
        ShowAnimation(value);
    }

    public void RefreshTextVal(int value)
    {
        TextVal.Text = value > 0 ? $"{value}" : "";
        if (value > 0) SceneObject.SetActive(true);
    }

    /// <summary>It swells; with 0 it goes.</summary>
    public void ShowAnimation(int value)
    {
        if (value != 0)
        {
            Transform.Pulse(1.2f, .2f);
            return;
        }
        // The manager forgets the badge before it is destroyed, so the next ShowBuff for this
        // attribute makes a new one instead of refreshing a dead one.
        manager.OnBuffEnd(attr);
        SceneObject.SetActive(false);
        SceneObject.Destroy();
    }
}
