namespace zolm.core.UI.GameLogic;

/// <summary>One entry of a reward or a cost.</summary>
public sealed class RewardItem
{
    /// <summary>One of the constants of <see cref="ItemCategoryConf"/>.</summary>
    public int category;

    public int itemId;
    public long itemCount;
    public int weight;
    public int level;
    public string? extraData;

    public RewardItem(int category, int itemId, long count)
    {
        this.category = category;
        this.itemId = itemId;
        itemCount = count;
    }

    /// <summary>Reads "category:itemId:count[:weight[:level]]". The count "1-3" is drawn anew at each reading, and is 1 or 2.</summary>
    /// <exception cref="FormatException">The text has another form.</exception>
    public RewardItem(string text)
    {
        var pieces = text.Split(':');
        if (pieces.Length < 3) throw new FormatException($"Bug: invalid reward format {text}");
        category = StringUtils.ToInt32(pieces[0]);
        itemId = StringUtils.ToInt32(pieces[1]);
        itemCount = ReadCount(pieces[2]);
        weight = StringUtils.GetInt32(pieces, 3);
        level = StringUtils.GetInt32(pieces, 4);
    }

    /// <summary>A new list of the texts that are not blank; null when there are no texts at all.</summary>
    public static List<RewardItem>? GetRewardsItem(string[]? rewardArrays) => rewardArrays is null or []
        ? null
        : [.. rewardArrays.Where(text => !string.IsNullOrWhiteSpace(text)).Select(text => new RewardItem(text.Trim()))];

    static long ReadCount(string count)
    {
        if (!count.Contains('-')) return StringUtils.ToInt64(count);
        if (Array.ConvertAll(count.Split('-'), bound => bound.Trim()) is not [var first, var second])
            throw new FormatException($"Bug: config error => random reward format should like: 1-5, but {count}");
        var (one, other) = (StringUtils.ToInt32(first), StringUtils.ToInt32(second));
        return Chance.Range(Math.Min(one, other), Math.Max(one, other));
    }
}
