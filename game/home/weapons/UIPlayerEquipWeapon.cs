using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>What the backpack holds when a run begins: one page packs the player's items, the other sells more.</summary>
public sealed class UIPlayerEquipWeapon : UIPanelLogic
{
    public const int MenuEquip = 0;
    public const int MenuShop = 1;

    static readonly PerWorld<int> CurrentMenu = new(MenuShop);

    public Button ButtonClose = null!;
    public PanelWeaponEquipCtrl PanelEquipGo = null!;
    public SceneObject PanelShopGo = null!;
    public Button ButtonEquip = null!;
    public Button ButtonShop = null!;
    public MultiForOneObject ButtonEquipMultiForOneObject = null!;
    public MultiForOneObject ButtonShopMultiForOneObject = null!;

    public PlayerInitWeaponSlotItemCtrl slotItemGo = null!;
    public Transform equipedRootTransform = null!;
    public Transform ownedRootTransform = null!;
    public Slider SliderEquiped = null!;
    public Label TextEquiped = null!;
    public Label TextHintOwn = null!;
    public SceneObject SlotForSaleGo = null!;
    public PriceButton ButtonUnlock = null!;

    readonly Dictionary<int, PlayerInitWeaponSlotItemCtrl> slots = [];

    static PlayersBean Player => MockDb.GetPlayersBean();

    /// <summary>None when all slots are bought.</summary>
    static int? NextSlotPrice =>
        ConstConfTable.GetInts(ConstConf.BackpackEquipSlotUnLockPrice).Cast<int?>()
            .ElementAtOrDefault(Player.totalExtraUnlockEquipBackpackItems);

    static List<int> OwnedItems
    {
        get
        {
            List<int> ids = [];
            BackpackItemConfUtil.SinkAllLevel1BackpackItemsByOwned(ids);
            return ids;
        }
    }

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        ButtonUnlock.OnBuy(DoUnlockNewSlot);
        ButtonEquip.OnTap(() => ShowSelectedMenu(MenuEquip));
        ButtonShop.OnTap(() => ShowSelectedMenu(MenuShop));
        Listen(ZolmEvent.BackpackItemUpgraded, ShowUpgrade);
    }

    public override void OnUIStart()
    {
        foreach (var itemId in Player.AbleToUseInitItems) BuildSlotGo(itemId, equiped: true);
        foreach (var itemId in OwnedItems.Except(Player.AbleToUseInitItems)) BuildSlotGo(itemId, equiped: false);
        RefreshEquipedItemsTotalHintUI();
        ShowSelectedMenu(CurrentMenu.Value);
    }

    /// <summary>The panel opens on this page from now on.</summary>
    public void ShowSelectedMenu(int menuType)
    {
        CurrentMenu.Value = menuType;
        ButtonEquipMultiForOneObject.SetChosen(menuType == MenuEquip, PanelEquipGo.SceneObject);
        ButtonShopMultiForOneObject.SetChosen(menuType != MenuEquip, PanelShopGo);
    }

    public void OnBoughtItem(int itemId)
    {
        BuildSlotGo(itemId, equiped: false);
        RefreshEquipedItemsTotalHintUI();
    }

    /// <summary>Shows all counts anew, and the price of the next slot.</summary>
    public void RefreshEquipedItemsTotalHintUI()
    {
        var (packed, room) = (Player.AbleToUseInitItems.Count, Player.GetTotalAbleToEquipBackpackItemCounter());
        SliderEquiped.Value = (float)packed / room;
        TextEquiped.Text = $"{packed}/{room}";
        TextHintOwn.Text = LanguageTextManager.GetText(
            LanguageKeysConst.ui_text_weapons_owned, OwnedItems.Count, BackpackItemConfUtil.GetAllLevel1ItemCount()) ?? "";

        // While nothing else is packed, the default weapon lies in the pack, and so not on the rack.
        var weapon = ConstConfTable.GetInt(ConstConf.BackpackPlayerInitWeaponItemId);
        SlotOf(weapon)?.SceneObject.SetActive(packed > 0);
        var onRack = slots.Values.Count(slot => slot.Transform.Parent == ownedRootTransform && slot.SceneObject.ActiveSelf);
        PanelEquipGo.ShowPacking(room, packed, onRack, Player.GetLevelOneBaseItemUpgradeToLevelItemId(weapon));
        SlotForSaleGo.SetActive(NextSlotPrice != null);
        ButtonUnlock.Ask(ItemConf.Money, NextSlotPrice ?? 0);
    }

    internal PlayerInitWeaponSlotItemCtrl? SlotOf(int firstLevelId) => slots.GetValueOrDefault(firstLevelId);

    void BuildSlotGo(int itemId, bool equiped)
    {
        var slot = slots[itemId] = slotItemGo.CopyTo(equipedRootTransform, $"Item{itemId}");
        slot.LoadItem(itemId, this, equiped);
        slot.SceneObject.SetActive(true);
    }

    void DoUnlockNewSlot()
    {
        if (NextSlotPrice is not { } price || !Purse.TryPay(ItemConf.Money, price, "initweapon")) return;
        MockDb.ChangePlayer(player => player.totalExtraUnlockEquipBackpackItems++);
        GameSoundManager.Instance.PlaySfxNewFuncOpen();
        RefreshEquipedItemsTotalHintUI();
    }

    void ShowUpgrade(EventData data)
    {
        if (data.Param1 is int itemId) SlotOf(BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(itemId))?.OnLevelUpgradedTo(itemId);
        RefreshEquipedItemsTotalHintUI();
    }
}
