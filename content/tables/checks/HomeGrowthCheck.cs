using static zolm.confapi.BattleAttr;

namespace Pip.Content;

/// <summary>What a run promises is worth nearly as much to a hero who has bought everything at home.</summary>
sealed class HomeGrowthCheck : TableCheck
{
    /// <summary>A bonus adds to the hero's first value, so beside so much from home it still gives three quarters of its share.</summary>
    const float MostFromHome = 1 / 3f;

    static readonly Dictionary<BattleAttr, float> Wholes = new()
    {
        [BattleAttrPowerFactor] = 1,
        [BattleAttrAtkSpeedFactor] = 1,
        [BattleAttrDistanceDamageFactor] = 1,
        [BattleAttrMaxHPAddPercentage] = 1,
        [BattleAttrCoinGainFactor] = 1,
        [BattleAttrHPRegenFactor] = 100,
        [BattleAttrShieldGainFactor] = 100,
    };

    protected override void Check()
    {
        foreach (var card in Each<BattleAttrCardConf>(card => Wholes.ContainsKey((BattleAttr)card.AttrId)))
        {
            var attribute = (BattleAttr)card.AttrId;
            var share = (TrainingOf(attribute) + BestCardOf(attribute)) / Wholes[attribute] + BestHeroOf(attribute);
            Field(card.AttrId).Holds(share < MostFromHome, $"is raised by {share:P0} at home, which waters down what a run promises");
        }
    }

    float TrainingOf(BattleAttr attribute) =>
        Tables.Rows<BattleAttrTrainConf>().Where(step => step.TrainAttrId == (int)attribute).Sum(step => step.AttrAddDeltaVal);

    float BestCardOf(BattleAttr attribute) =>
        Tables.Rows<BattleAttrCardLevelConf>().Where(level => level.AttrId == (int)attribute)
            .Select(level => level.AttrValOfThisLevel).DefaultIfEmpty().Max();

    // Levels and stars raise power and area damage alike, in percent.
    float BestHeroOf(BattleAttr attribute)
    {
        if (attribute is not (BattleAttrPowerFactor or BattleAttrDistanceDamageFactor)) return 0;
        var levels = Tables.Rows<HeroGeneralLevelConf>().Sum(level => DamageIn(level.AddPlayerAttrs));
        var stars = Tables.Rows<HeroStarLevelConf>().GroupBy(star => star.HeroCode, star => DamageIn(star.AddPlayerAttrs));
        return (levels + stars.Select(hero => hero.Sum()).DefaultIfEmpty().Max()) / 100;
    }

    static float DamageIn(AttrBonus<PlayerBackpackAttr>[] bonuses) =>
        bonuses.Where(bonus => bonus.Attr == PlayerBackpackAttr.DamageIncreasePer).Sum(bonus => bonus.Value);
}
