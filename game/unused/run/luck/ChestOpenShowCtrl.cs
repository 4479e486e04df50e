/*
 * Picks the picture by its index first, and only then switches the image on.
 */
namespace Zolm.Logic.Ui.Battle;

/// <summary>Shows one of the chests' pictures.</summary>
public sealed class ChestOpenShowCtrl : Component
{
    public MultiImage multiImage = null!;

    public void SetShowChestIndex(int index)
    {
        multiImage.SetImageIndex(index);
        multiImage.SceneObject.SetActive(true);
    }
}
