using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>A starting item that the player owns, at the level it has been upgraded to: in the backpack, or on the rack.</summary>
public sealed partial class PlayerInitWeaponSlotItemCtrl : Component
{
    public Transform ItemRootTransform = null!;
    public Label? TextItemName;
    public Button ButtonImageIcon = null!;
    public Button ButtonEquip = null!;
    public Button ButtonUnEquip = null!;
    public SceneObject StrapGo = null!;

    UIPlayerEquipWeapon panel = null!;
    int firstLevelId;

    static PlayersBean Player => MockDb.GetPlayersBean();

    int ReachedId => Player.GetLevelOneBaseItemUpgradeToLevelItemId(firstLevelId);

    /// <param name="itemId">The first level of the item's chain.</param>
    /// <param name="owner">The panel between whose two areas the item moves.</param>
    /// <param name="equiped">Where it begins.</param>
    public void LoadItem(int itemId, UIPlayerEquipWeapon owner, bool equiped)
    {
        (firstLevelId, panel) = (itemId, owner);
        OnLevelUpgradedTo(ReachedId);
        SetEquipedState(equiped, updateParent: true);
    }

    public void SetEquipedState(bool equiped, bool updateParent)
    {
        ButtonEquip.SceneObject.SetActive(!equiped);
        ButtonUnEquip.SceneObject.SetActive(equiped);
        StrapGo.SetActive(equiped);
        if (!updateParent) return;
        Transform.SetParent(equiped ? panel.equipedRootTransform : panel.ownedRootTransform, keepWorldPlacement: false);
        Transform.SetAsLastSibling();
    }

    /// <summary>Packs the item. A single slot is swapped: the last item can't be taken off, so it would stay for good.</summary>
    public void OnEquip()
    {
        var room = Player.GetTotalAbleToEquipBackpackItemCounter();
        if (room == 1 && Player.AbleToUseInitItems is [var packed]) panel.SlotOf(packed)?.Move(equiped: false);
        if (Player.AbleToUseInitItems.Count >= room) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_weapons_no_free_slot);
        else Move(equiped: true);
    }

    public void OnUnEquip()
    {
        if (Player.AbleToUseInitItems.Count < 2) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_weapons_keep_one);
        else Move(equiped: false);
    }

    public void OnLevelUpgradedTo(int upgradeToItemId) => ShownItem.Put(upgradeToItemId, ItemRootTransform, TextItemName);

    protected override void OnWake()
    {
        ButtonImageIcon.OnTap(() => UiUtil.ShowUIBackPackItemDescription(ReachedId));
        ButtonEquip.OnTap(OnEquip);
        ButtonUnEquip.OnTap(OnUnEquip);
    }

    void Move(bool equiped)
    {
        if (equiped) Player.AddAbleToUseInitWeaponItem(firstLevelId);
        else Player.RemoveAbleToUseInitWeaponItem(firstLevelId);
        MockDb.SavePlayerBean(Player);

        SetEquipedState(equiped, updateParent: true);
        panel.RefreshEquipedItemsTotalHintUI();
        if (equiped) panel.PanelEquipGo.Cheer();
        UiAnimationUtil.ShowUIZoomForOpenAnimation(Transform, beginAlpha: 1, defaultFirstBeginScale: .5f, .35f, Ease.OutBack);
        GameSoundManager.Instance.PlaySfxBackpackItemDropDown();
    }
}
