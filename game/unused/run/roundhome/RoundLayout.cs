namespace Zolm.Logic.Ui;

sealed partial class RoundLayout
{
    /// <summary>The backpack with its box, or without.</summary>
    public void ShowShop(bool withBox)
    {
        Scene.BackWarSceneObjectRootPosToOriginalPos(SlideSeconds);
        Board.SceneObject.SetActive(true);
        home.EventSelectCtrl.SceneObject.SetActive(false);
        if (withBox) Board.ShowBuZHenStorageSpace(SlideSeconds);
        else Board.HideBuZHenStorageSpace(SlideSeconds);
        SetShopButtons(withBox);
        Board.SetAllBuZhenItemsDragState(true);
    }
}
