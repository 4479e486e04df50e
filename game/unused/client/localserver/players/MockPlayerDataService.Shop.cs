namespace Zolm.Logic.Ui.MockServer;

public static partial class MockPlayerDataService
{
    /// <summary>For developers: forgets every purchase, but leaves the goods.</summary>
    public static void ClearPlayerAllShopBuyData() => MockDb.ChangePlayer(PayCounters.Clear);
}
