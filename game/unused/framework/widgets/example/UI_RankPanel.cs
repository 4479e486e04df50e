namespace Zolm.UI.Example;

public sealed record RankItemData(string PlayerName, int level);

/// <summary>An example of a <see cref="RecyclingScrollList"/>: a ranking of made-up players.</summary>
public sealed class UI_RankPanel : Component
{
    public int totalRecords = 20;
    public RecyclingScrollList scrollRect = null!;

    protected override void OnStart()
    {
        scrollRect.Rows = Enumerable.Range(1, totalRecords).Select(place => new RankItemData($"我就是玩家名字{place}", place)).ToList();
        scrollRect.RefillCells();
    }
}
