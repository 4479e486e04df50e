namespace Zolm.Logic.Ui;

/// <summary>The rule of payment that the shop's screens and the local server share.</summary>
public static class PayUtil
{
    /// <summary>Whether the offer costs advert points, as all real-money offers do in the advert-only edition.</summary>
    public static bool IsPayItemAsAdvPointBuy(int payItemId) => PayItemConfTable.Instance.GetRecord(payItemId)?.PayCostType switch
    {
        PayCostType.AdvPoint => true,
        PayCostType.RealMoney => AppSetting.IsEnablePureIAA(),
        _ => false,
    };
}
