using System.Globalization;
using System.Text.RegularExpressions;
using static zolm.confapi.BattleAttr;

namespace Pip.Content;

/// <summary>A share that a text promises stands in its row, and is nearly as much to a hero who has bought everything at home.</summary>
sealed partial class PromiseCheck : TableCheck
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

        foreach (var texts in TextMaker.TextsIn(Tables.Assets))
        {
            string TextOf(string key) => texts.GetValueOrDefault(key, "");
            foreach (var item in Each<BackpackItemConf>())
                Keeps(Field(item.Description), TextOf(LanguageKeysConst.BackpackItemDescription(item.Id)),
                    [.. item.EquipedAddAttr, .. item.ThrowEffect, .. item.HitTargetEffect]);
            foreach (var skill in Each<SkillConf>(skill => skill.SkillCategory != BattleSkillCategory.Internal))
            {
                string[] values = [.. skill.AddPlayerAttrs, .. ValuesOf(skill.Effects)];
                Keeps(Field(skill.Description), TextOf(LanguageKeysConst.SkillDescription(skill.Code)), values);
                Keeps(Field(skill.DisplayAddVal), skill.DisplayAddVal, values);

                // One friend or one life needs no number in the text.
                var (number, words) = (MainNumber.Match(skill.DisplayAddVal).Value, LanguageKeysConst.SkillName(skill.Code));
                Field(skill.DisplayAddVal).Holds(number is "" or "1" || $"{TextOf(words)} {skill.Description}".Contains(number),
                    "isn't the number that the text names");
            }
        }
    }

    [GeneratedRegex(@"[\d.]+(?=%)")]
    private static partial Regex Percentage { get; }

    [GeneratedRegex(@"\d+")]
    private static partial Regex MainNumber { get; }

    // A row writes a share of a factor as 0.12, and any other as 12.
    static void Keeps(Cell promise, string text, string[] values)
    {
        var numbers = values.SelectMany(entry => entry.Split(':', '|')).Where(part => part != "")
            .Select(part => Math.Abs(float.Parse(part, CultureInfo.InvariantCulture))).ToList();
        foreach (var share in Percentage.Matches(text).Select(match => float.Parse(match.Value, CultureInfo.InvariantCulture)))
            promise.Holds(numbers.Exists(number => number == share || MathF.Round(100 * number) == share), $"is not {share}%: \"{text}\"");
    }

    IEnumerable<string> ValuesOf(string[] effects) => Tables.Rows<SkillEffectConf>()
        .Where(effect => effects.Contains(effect.Code)).SelectMany(effect => new[] { effect.EffectVal, effect.ChangeAttrs });

    float TrainingOf(BattleAttr attribute) =>
        Tables.Rows<BattleAttrTrainConf>().Where(step => step.TrainAttrId == (int)attribute).Sum(step => step.AttrAddDeltaVal);

    float BestCardOf(BattleAttr attribute) =>
        Tables.Rows<BattleAttrCardLevelConf>().Where(level => level.AttrId == (int)attribute).Max(level => level.AttrValOfThisLevel);

    // Levels and stars raise power and area damage alike, in percent.
    float BestHeroOf(BattleAttr attribute)
    {
        if (attribute is not (BattleAttrPowerFactor or BattleAttrDistanceDamageFactor)) return 0;
        var levels = Tables.Rows<HeroGeneralLevelConf>().Sum(level => DamageIn(level.AddPlayerAttrs));
        var stars = Tables.Rows<HeroStarLevelConf>().GroupBy(star => star.HeroCode, star => DamageIn(star.AddPlayerAttrs));
        return (levels + stars.Max(hero => hero.Sum())) / 100;
    }

    static float DamageIn(string[] bonuses) => bonuses.Select(bonus => bonus.Split(':'))
        .Where(parts => parts[0] == $"{PlayerBackpackAttr.DamageIncreasePer:D}")
        .Sum(parts => float.Parse(parts[1], CultureInfo.InvariantCulture));
}
