namespace Zolm.Logic.Ui;

public sealed partial class UIBackPackItemDescription
{
    /// <summary>Whether the player has so many soul stones; takes them, unless asked only to check.</summary>
    public bool CostUpgradePrice(int price, bool onlyCheck)
    {
        var canPay = Purse.CanPay(ItemConf.SoulStone, price);
        if (canPay && !onlyCheck) Purse.Pay(ItemConf.SoulStone, price, "upweapon");
        return canPay;
    }
}
