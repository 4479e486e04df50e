namespace Zolm.Logic.Ui;

public static partial class UiUtil
{
    /// <summary>Whether the player has so much stamina; if not, says so and offers to buy some.</summary>
    public static bool CheckNeedToPopBuyTiLi(int costTiLi)
    {
        if (Purse.CanPay(ItemConf.Hp, costTiLi)) return true;
        ShowHintInfoItemNumNotEnough(ItemConf.Hp);
        UIManager.OpenUIAsync<UIPanelBuyTiLi>();
        return false;
    }
}
