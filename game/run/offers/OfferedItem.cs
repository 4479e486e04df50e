namespace Zolm.Logic.Ui.Battle;

/// <summary>A backpack item on offer: its picture in the shape of its cells, and its name. A tap describes it.</summary>
public sealed class OfferedItem : Component
{
    public Image Image = null!;
    public Label TextName = null!;

    /// <summary>Also the room for the picture.</summary>
    public Button ButtonIcon = null!;

    /// <summary>Lets a small item fill the room. Otherwise all items keep their proportions to each other while they fit.</summary>
    public bool Grows;

    /// <summary>None when the table has no such item.</summary>
    public BackpackItemConf? Row { get; private set; }

    public void Show(int itemId)
    {
        Row = BackpackItemConfTable.Instance.GetRecord(itemId);
        TextName.Text = LanguageTextManager.GetText(LanguageKeysConst.BackpackItemName(itemId)) ?? "";
        UiUtil.LoadBackpackItemSpriteImageOnly(itemId, Image, ButtonIcon.Transform.Size, Grows);
    }

    protected override void OnWake() => ButtonIcon.OnTap(() =>
    {
        if (Row != null) UiUtil.ShowUIBackPackItemDescription(Row.Id);
    });
}
