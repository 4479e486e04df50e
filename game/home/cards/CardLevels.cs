using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>A card's level, from the copies that the player owns.</summary>
static partial class CardLevels
{
    static readonly PerWorld<Dictionary<int, CardLevelAndNum[]>?> Levels = new();

    static Dictionary<int, CardLevelAndNum[]> LevelsByQuality => Levels.Value ??=
        BattleAttrCardQualityLevelConfTable.Instance.List.GroupBy(row => row.Quality).ToDictionary(rows => rows.Key, LevelsOf);

    /// <summary>The highest level that so many copies reach; null below the first, which callers read as level 1.</summary>
    public static CardLevelAndNum? Reached(int quality, int copies)
    {
        // A loop, as the cards' red dot asks every frame.
        CardLevelAndNum? reached = null;
        foreach (var level in LevelsByQuality.GetValueOrDefault(quality) ?? [])
            if (level.Num <= copies) reached = level;
        return reached;
    }

    /// <summary>Whether further copies would do nothing for the player's card.</summary>
    public static bool IsAtTop(BattleAttrCardConf card) =>
        Reached(card.Quality, MockDb.GetPlayersBean().GetAttrCardOwnNum((BattleAttr)card.AttrId)) is { } reached
        && BattleAttrCardQualityLevelConfTable.Instance.GetRecord(card.Quality, reached.Level + 1) is null;

    static CardLevelAndNum[] LevelsOf(IEnumerable<BattleAttrCardQualityLevelConf> rows)
    {
        var lowest = Math.Min(rows.Min(row => row.Level), 1);
        var highest = Math.Max(rows.Max(row => row.Level), 1);
        return
        [
            .. Enumerable.Range(lowest, highest - lowest + 1)
                .Select(level => new CardLevelAndNum(level, rows.Where(row => row.Level <= level).Sum(row => row.NeedCardsNum))),
        ];
    }
}
