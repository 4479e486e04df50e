namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    /// <summary>Rewrites the list with its drop packages opened, one level deep, and equal rewards merged.</summary>
    public void fixUpDropRewardItems(List<RewardItem> list)
    {
        List<RewardItem> opened = [];
        foreach (var reward in list.Where(reward => reward.itemCount != 0))
        {
            if (reward.category != ItemCategoryConf.DropPackage) opened.Add(reward);
            else if (DropConfTable.Instance.GetRecord(reward.itemId) is { } package)
                for (var i = 0; i < reward.itemCount; i++) selectOutDropRewards(package, opened);
        }
        Refill(list, Merged(opened));
    }

    /// <summary>Opens one package and appends what it gives.</summary>
    public void selectOutDropRewards(DropConf dropConf, List<RewardItem> list) => list.AddRange(dropConf.DropType switch
    {
        ItemDropType.Fix => RewardItem.GetRewardsItem(dropConf.Drops) ?? [],
        ItemDropType.RandomOne or ItemDropType.RandomEach => [new(Chance.OneOf(dropConf.Drops).Trim())],
        _ => throw new NotSupportedException($"Bug: not implemented drop type: {(int)dropConf.DropType}"),
    });

    /// <summary>The sums are new entries, as a caller may use its own again.</summary>
    static List<RewardItem> Merged(IEnumerable<RewardItem> rewards) =>
    [
        .. from reward in rewards
           group reward by (reward.category, reward.itemId) into alike
           let first = alike.First()
           select new RewardItem(first.category, first.itemId, alike.Sum(reward => reward.itemCount))
           {
               extraData = first.extraData,
               weight = first.weight,
               level = first.level,
           },
    ];

    static void Refill(List<RewardItem> list, List<RewardItem> entries)
    {
        list.Clear();
        list.AddRange(entries);
    }
}
