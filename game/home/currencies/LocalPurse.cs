using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Pays for what a screen writes straight into the local store: cards, training, starting weapons.</summary>
static class LocalPurse
{
    /// <summary>Takes the price, or says that the money is short. Ask before handing anything out.</summary>
    public static bool TryPay(int currency, int price, string note = "cost")
    {
        try
        {
            MockItemDataService.Instance.Charge(LogAction.BagEvent, note, new RewardItem(ItemCategoryConf.Item, currency, price));
            return true;
        }
        catch (ItemNotEnoughException)
        {
            UiUtil.ShowHintInfoCurrencyNotEnough();
            return false;
        }
    }
}
