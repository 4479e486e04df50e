using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Sells starting weapons and picks one of them. No button leads here: a run reads what is packed, not this pick.</summary>
public sealed class UIPlayerInitWeapon : UIPanelLogic
{
    public Button ButtonClose = null!;
    public Button? ButtonProfile;
    public PlayerInitWeaponSellingItemCtrl sellingGo = null!;
    public Transform sellingRootTransform = null!;
    public PlayerInitWeaponBoughtItemCtrl boughtGo = null!;
    public Transform boughtRootTransform = null!;
    public ScrollView ScrollRectBoughtItems = null!;

    readonly List<PlayerInitWeaponBoughtItemCtrl> rows = [];

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        ButtonProfile?.OnTap(UIManager.CloseUI<UIPlayerProfile>);
    }

    public override void OnUIEnable()
    {
        if (PlayerClientSetting.HasShowWeaponVendorHintMsg()) return;
        UIManager.OpenUIAsync<UIWeaponVendorHint>();
        PlayerClientSetting.SetHasShowWeaponVendorHintMsg();
    }

    public override void OnUIStart()
    {
        var player = MockDb.GetPlayersBean();
        sellingGo.OfferAll(sellingRootTransform, itemId => LoadBoughtItem(itemId, isNewBought: true));
        foreach (var itemId in player.AbleToUseInitItems.Prepend(player.GetPlayerUsingInitWeaponItem()).Distinct())
            LoadBoughtItem(itemId, isNewBought: false);
        ScrollRectBoughtItems.HorizontalPosition = 0;
    }

    /// <summary>Adds a weapon at the end of the player's own; a new one is scrolled to.</summary>
    public void LoadBoughtItem(int itemId, bool isNewBought)
    {
        var row = boughtGo.CopyTo(boughtRootTransform, $"Item{itemId}");
        row.LoadItem(itemId, this);
        row.SceneObject.SetActive(true);
        rows.Add(row);
        if (isNewBought) StartTask(ScrollToEnd());
    }

    public void OnUseItemSwitch()
    {
        foreach (var row in rows) row.RefreshUsingState();
    }

    IEnumerator ScrollToEnd()
    {
        yield return PerformanceUtil.NewWaitForSeconds(.15f);
        ScrollRectBoughtItems.HorizontalPosition = 1;
    }
}
