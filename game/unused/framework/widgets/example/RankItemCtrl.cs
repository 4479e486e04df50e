namespace Zolm.UI.Example;

/// <summary>A row of the example ranking; its button deletes it.</summary>
public sealed class RankItemCtrl : ComponentBase, IScrollCell
{
    public Label NameText = null!;
    public Label LevelText = null!;
    public Button button = null!;

    /// <summary>The backgrounds of even and odd rows.</summary>
    public MultiForOneObject BgSceneObject = null!;

    RankItemData? data;
    RecyclingScrollList? scrollList;

    public void UpdateScrollCellByContent(UIMethodParameters para)
    {
        scrollList = (RecyclingScrollList)para.Param1!;
        data = (RankItemData)para.Param3!;
        NameText.Text = data.PlayerName;
        LevelText.Text = $"Lv{data.level}";
        BgSceneObject.SetObjectIndex((int)para.Param2! & 1);
    }

    public void OnButtonClick()
    {
        LevelText.Text = "ButtonClicked";
        if (data != null) scrollList?.DeleteContentItem(data);
    }

    protected override void OnWake() => button.Clicked.Add(OnButtonClick);
}
