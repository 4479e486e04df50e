/*
 * Presents one backpack item with its portrait, shape, name, description and facts. ShowUI leaves
 * the id in ItemId and opens the panel, and OnUIEnable reads it from there, looks up the record
 * and fills the fields before the opening animations start. The id is kept per world and isn't
 * cleared afterwards.
 */
namespace Zolm.Logic.Ui;

/// <summary>Unwraps a backpack item that the player has just unlocked. It changes nothing itself.</summary>
public sealed class UIBackpackItemGotHint : UIPanelLogic
{
    const float ShapeRoom = 82;

    static readonly PerWorld<int> itemId = new(101);

    /// <summary>Set it before opening.</summary>
    public static ref int ItemId => ref itemId.Value;

    public Transform InfoRootTransform = null!;
    public SceneObject TitleDescGo = null!;
    public Image ImagePortrait = null!;

    /// <summary>The item as it will lie in the backpack.</summary>
    public Image ImageItemIcon = null!;

    public Label TextCells = null!;
    public Label TextItemName = null!;
    public Label TextDesc = null!;
    public BackpackItemFactsCtrl FactsCtrl = null!;
    public Button ButtonClose = null!;
    public Button ButtonClose2 = null!;

    /// <summary>Announces an item, in place of one that is being announced.</summary>
    public static void ShowUI(int itemId)
    {
        // The id has to be set first, because the panel gets no argument and reads this value when
        // it is enabled.
        ItemId = itemId;
        UIManager.OpenUIAsync<UIBackpackItemGotHint>();
    }

    public override void OnUIAwake() => CloseOn(ButtonClose, ButtonClose2);

    public override void OnUIEnable()
    {
        // An id without a record leaves the texts and pictures as they are, while the animations
        // still play.
        if (BackpackItemConfTable.Instance.GetRecord(ItemId) is { } item) LoadItemInfo(item);
        PopIn(InfoRootTransform);
        // The title grows from nothing and overshoots a little before it settles. It starts fully
        // opaque, so there is no fade.
        UiAnimationUtil.ShowUIZoomForOpenAnimation(TitleDescGo.Transform, beginAlpha: 1, defaultFirstBeginScale: 0, .4f, Ease.OutBack);
    }

    void LoadItemInfo(BackpackItemConf item)
    {
        TextItemName.Text = BackPackItemDescCtrl.GetItemIconName(item.Id);
        // An item whose description is empty or null shows what it applies to instead.
        TextDesc.Text = BackPackItemDescCtrl.GetItemDescription(item) is { Length: > 0 } description
            ? description
            : BackPackItemDescCtrl.GetItemApplyTargetInfo(item);
        FactsCtrl.Show(item);
        TextCells.Text = $"{BackpackItemConfUtil.CalculateItemTakeUpTotalGeZi(item.Id)}";
        // The shape is given a square of ShapeRoom on each side, whereas the portrait below keeps
        // its original size.
        UiUtil.LoadBackpackItemSpriteImageOnly(item.Id, ImageItemIcon, new Vector2(ShapeRoom), autoFitBestLaSheng: false);
        UiUtil.LoadImageSpriteAsOriginalSize(ImagePortrait.Transform, ImagePortrait, $"backpackitems/portrait/{item.Icon}.png", true);
    }
}
