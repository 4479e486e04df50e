namespace Zolm.Logic.Ui;

/// <summary>Unwraps a backpack item that the player has just unlocked. It changes nothing itself.</summary>
public sealed class UIBackpackItemGotHint : UIPanelLogic
{
    const float PictureRoom = 500;
    const float OneCellScale = 1.8f;

    /// <summary>Set it before opening.</summary>
    public static int ItemId = 101;

    public Transform InfoRootTransform = null!;
    public SceneObject TitleDescGo = null!;
    public Image ImageItemIcon = null!;
    public Label TextItemName = null!;
    public Label TextDesc = null!;
    public BackpackItemFactsCtrl FactsCtrl = null!;
    public Button ButtonClose = null!;
    public Button ButtonClose2 = null!;

    /// <summary>Announces an item, in place of one that is being announced.</summary>
    public static void ShowUI(int itemId)
    {
        ItemId = itemId;
        UIManager.OpenUIAsync<UIBackpackItemGotHint>();
    }

    public override void OnUIAwake() => CloseOn(ButtonClose, ButtonClose2);

    public override void OnUIEnable()
    {
        if (BackpackItemConfTable.Instance.GetRecord(ItemId) is { } item) LoadItemInfo(item);
        UiUtil.ShowUIPopAnimation(InfoRootTransform);
        UiAnimationUtil.ShowUIZoomForOpenAnimation(TitleDescGo.Transform, beginAlpha: 1, defaultFirstBeginScale: 0, .4f, Ease.OutBack);
    }

    void LoadItemInfo(BackpackItemConf item)
    {
        TextItemName.Text = BackPackItemDescCtrl.GetItemIconName(item.Id);
        TextDesc.Text = BackPackItemDescCtrl.GetItemDescription(item) is { Length: > 0 } description
            ? description
            : BackPackItemDescCtrl.GetItemApplyTargetInfo(item);
        FactsCtrl.Show(item);
        FactsCtrl.SceneObject.SetActive(FactsCtrl.EffectGo.ActiveSelf || FactsCtrl.CooldownGo.ActiveSelf);
        UiUtil.LoadBackpackItemSpriteImageOnly(item.Id, ImageItemIcon, new Vector2(PictureRoom), autoFitBestLaSheng: false);

        // At its own size, a single cell would be lost in the light.
        var isOneCell = BackpackItemConfUtil.CalculateItemTakeUpTotalGeZi(item.Id) == 1;
        ImageItemIcon.Transform.LocalScale = new Vector3(isOneCell ? OneCellScale : 1);
    }
}
