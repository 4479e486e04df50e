/*
 * Compares the rows of the card and training tables with one another, using lookups built from
 * whole tables before the loops start. Cards get their levels from their quality, training levels
 * come in groups, and the attributes a group step opens must have lessons of their own. The last
 * loop compares the price of a lesson with that of the level below it.
 */
using Zolm.Logic.Ui;

namespace Pip.Content;

/// <summary>
/// Cards and training: real attributes, and ladders without gaps, since a missing level ends the progress. Few lessons cost far
/// more than the one before.
/// </summary>
sealed class AttributeCheck : TableCheck
{
    /// <summary>Of these, smaller and cheaper lessons would leave a run nothing.</summary>
    static readonly BattleAttr[] ByWholePoints =
    [
        BattleAttr.BattleAttrBagExpansion, BattleAttr.BattleAttrDefense, BattleAttr.BattleAttrLifestealPercentageFactor,
        BattleAttr.BattleAttrCoinGainFactor,
    ];

    protected override void Check()
    {
        // A quality without levels yields an empty sequence here, not an exception, so the ladder
        // check still runs for its cards.
        var levelsByQuality = Tables.Rows<BattleAttrCardQualityLevelConf>().ToLookup(step => step.Quality, step => step.Level);
        foreach (var card in Each<BattleAttrCardConf>())
        {
            Field(card.AttrId).Code<BattleAttr>();
            NeedLadder<BattleAttrCardQualityLevelConf>(levelsByQuality[card.Quality], owner: card.Quality);
            NeedRows<BattleAttrCardLevelConf>(levelsByQuality[card.Quality].Select(level => (object)(card.AttrId, level)));
        }
        foreach (var level in Each<BattleAttrCardLevelConf>()) Field(level.AttrId).Row<BattleAttrCardConf>();

        foreach (var group in Tables.Rows<BattleAttrTrainUnlockConf>().GroupBy(step => step.TrainAttrGroup, step => step.UnlockLevel))
            NeedLadder<BattleAttrTrainUnlockConf>(group, first: 0, owner: group.Key);

        var levelsByAttribute = Tables.Rows<BattleAttrTrainConf>().ToLookup(step => step.TrainAttrId, step => step.Level);
        // Shared by all rows of the loop, so an attribute opened twice is caught across rows as
        // well as within one.
        var opened = new HashSet<string>();
        foreach (var step in Each<BattleAttrTrainUnlockConf>())
        {
            if (step.UnlockLevel > 0) Field(step.UnlockPrice).AtLeast(1);
            // Code drops what is no number or no attribute, so the parsing below can't fail.
            var attributes = Field(step.UnlockOpenAttrs).Code<BattleAttr>().Must(opened.Add, "is opened by an earlier row");
            foreach (var attribute in attributes.Values.Select(int.Parse))
                NeedLadder<BattleAttrTrainConf>(levelsByAttribute[attribute], owner: attribute);
        }

        // Level 1 finds no price under level 0, so the comparison below is skipped for it.
        var prices = Tables.Rows<BattleAttrTrainConf>().ToLookup(level => level.GetConfKey(), level => level.TrainCoinPrice);
        foreach (var level in Each<BattleAttrTrainConf>())
        {
            Field(level.TrainAttrId).Code<BattleAttr>();
            Field(level.TrainCoinPrice).AtLeast(1);

            if (ByWholePoints.Contains((BattleAttr)level.TrainAttrId)) continue;
            foreach (var before in prices[new(level.TrainAttrId, level.Level - 1)])
            {
                Field(level.TrainCoinPrice).Holds(
                    level.TrainCoinPrice <= before * PriceButton.ExpectedRise,
                    $"must be at most {PriceButton.ExpectedRise} times the {before} of the level before");
            }
        }
    }
}
