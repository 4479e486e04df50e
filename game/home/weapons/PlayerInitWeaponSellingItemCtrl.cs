using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>A starting weapon on its peg, with its price. Buying it unlocks it for good.</summary>
public sealed partial class PlayerInitWeaponSellingItemCtrl : Component
{
    public Transform ItemRootTransform = null!;
    public Label? TextItemName;
    public Button ButtonImageIcon = null!;
    public PriceButton ButtonBuy = null!;
    public SceneObject SoldoutHintGo = null!;
    public SceneObject BuyIconCoinGo = null!;
    public SceneObject BuyIconMoneyGo = null!;
    public SceneObject BuyIconSoulStoneGo = null!;
    public SceneObject BoughtEffectGo = null!;

    PlayerInitWeaponConf weapon = null!;
    Action<int>? whenBought;

    bool IsSold => MockDb.GetPlayersBean().HasUnlockedBackpackItem(weapon.BackpackItemId);

    /// <summary>Hangs a copy of this row under the parent for each weapon of the table.</summary>
    public void OfferAll(Transform parent, Action<int> bought)
    {
        foreach (var conf in PlayerInitWeaponConfTable.Instance.List)
        {
            var row = this.CopyTo(parent, $"Offer{conf.BackpackItemId}");
            row.SceneObject.SetActive(true);
            row.LoadItem(conf, bought);
        }
    }

    /// <param name="conf">What is sold.</param>
    /// <param name="bought">Is told the item's id after the purchase.</param>
    public void LoadItem(PlayerInitWeaponConf conf, Action<int>? bought)
    {
        (weapon, whenBought) = (conf, bought);
        ShownItem.Put(weapon.BackpackItemId, ItemRootTransform, TextItemName, insideMask: true);
        RefreshSellState();
    }

    public void RefreshSellState()
    {
        SoldoutHintGo.SetActive(IsSold);
        ButtonBuy.SceneObject.SetActive(!IsSold);
        ButtonBuy.Ask(weapon.BuyItemId, weapon.BuyPrice);
        BuyIconCoinGo.SetActive(weapon.BuyItemId == ItemConf.Coin);
        BuyIconMoneyGo.SetActive(weapon.BuyItemId == ItemConf.Money);
        BuyIconSoulStoneGo.SetActive(weapon.BuyItemId is not (ItemConf.Coin or ItemConf.Money));
    }

    /// <summary>Buys the weapon, or says that the money is short.</summary>
    public void OnBought()
    {
        if (IsSold || !Purse.TryPay(weapon.BuyItemId, weapon.BuyPrice, "initweapon")) return;
        MockDb.ChangePlayer(player => player.OnUnlockGuideItem(weapon.BackpackItemId));
        RefreshSellState();
        UiUtil.Restart(BoughtEffectGo);
        GameSoundManager.Instance.PlaySfxItemGot();
        whenBought?.Invoke(weapon.BackpackItemId);
        BuriedPointService.Instance.OnBoughtInitWeapon(weapon.BackpackItemId);
    }

    protected override void OnWake()
    {
        ButtonImageIcon.OnTap(() => UiUtil.ShowUIBackPackItemDescription(weapon.BackpackItemId));
        ButtonBuy.OnBuy(OnBought);
    }

    // Or it would play again when the page comes back.
    protected override void OnDisable() => BoughtEffectGo.SetActive(false);
}
