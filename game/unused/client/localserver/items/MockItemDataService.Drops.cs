namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    /// <summary>Rewrites the list with one entry for each item.</summary>
    public void mergeItems(List<RewardItem> list) => Refill(list, Merged(list));
}
