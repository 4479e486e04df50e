namespace Zolm.Logic.Ui;

/// <summary>The lineup editor's screen: a whole backpack, and the catalogue to fill it from.</summary>
public sealed class UILineupEditor : UIPanelLogic
{
    public BackpackStageEditorCtrl Editor = null!;
    public BackPackItemTuJianCtrl Catalogue = null!;
    public SceneObject CatalogueGo = null!;
    public Button ButtonAddItem = null!;
    public Button ButtonBack = null!;

    public override void OnUIAwake()
    {
        ButtonAddItem.OnTap(() => CatalogueGo.SetActive(true));
        ButtonBack.OnTap(() => CatalogueGo.SetActive(false));
        Catalogue.ItemTapped = Editor.NewBackPackItemForBuZhen;
    }

    public override void OnUIStart() => Editor.BuJuCtrl.backPackGeZiManager.SetOpenGeZiCount(BoardShape.MostCells);
}
