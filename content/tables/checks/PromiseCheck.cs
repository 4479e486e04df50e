using System.Globalization;
using System.Text.RegularExpressions;
using Zolm.Logic.Ui.Battle;
using static zolm.confapi.BattleActionEffectType;
using static zolm.confapi.BattleAttr;

namespace Pip.Content;

/// <summary>A share that a text promises stands in its row. What stands there in a wrong form is for other checks to name.</summary>
sealed partial class PromiseCheck : TableCheck
{
    /// <summary>Of these a row writes a share as 0.12, and of any other attribute as 12.</summary>
    static readonly HashSet<BattleAttr> Factors =
    [
        BattleAttrPowerFactor, BattleAttrAtkSpeedFactor, BattleAttrDistanceDamageFactor, BattleAttrReflectDMGFactor,
        BattleAttrMaxHPAddPercentage, BattleAttrMaxHPSubPercentage, BattleAttrCoinGainFactor, BattleAttrRangeFactor,
        BattleAttrBlastRadiusFactor, BattleAttrDefenseFactor, BattleAttrNightIncomeFactor, BattleAttrEarnsCapNightlyFactor,
    ];

    protected override void Check()
    {
        foreach (var texts in TextMaker.TextsIn(Tables.Assets))
        {
            string TextOf(string key) => texts.GetValueOrDefault(key, "");
            foreach (var item in Each<BackpackItemConf>())
            {
                string[] actions = [.. item.ThrowEffect, .. item.HitTargetEffect];
                Keeps(Field(item.Description), TextOf(LanguageKeysConst.BackpackItemDescription(item.Id)),
                    [.. item.EquipedAddAttr.SelectMany(SharesIn), .. actions.SelectMany(SharesOfAction)]);
            }
            foreach (var skill in Each<SkillConf>(skill => skill.SkillCategory != BattleSkillCategory.Internal))
            {
                float[] shares =
                [
                    .. skill.AddPlayerAttrs.SelectMany(SharesIn), .. EffectsOf(skill).SelectMany(SharesOfEffect),
                    .. skill.AddPlayerAttrs.Any(entry => entry.StartsWith($"{BattleAttrReviveCounter:D}:")) ? SharesOfLifeAfterFall() : [],
                ];
                Keeps(Field(skill.Description), TextOf(LanguageKeysConst.SkillDescription(skill.Code)), shares);
                Keeps(Field(skill.DisplayAddVal), skill.DisplayAddVal, shares);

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

    static void Keeps(Cell promise, string text, float[] shares)
    {
        foreach (var share in Percentage.Matches(text).SelectMany(match => Numbers(match.Value)))
            promise.Holds(Array.Exists(shares, value => MathF.Abs(value - share) < .01f), $"is not {share}%: \"{text}\"");
    }

    /// <summary>What a hero gets up with, if it is the same for all.</summary>
    IEnumerable<float> SharesOfLifeAfterFall()
    {
        var skills = Tables.Rows<SkillConf>().ToLookup(skill => $"{skill.Code}");
        var shares = Tables.Rows<HeroConf>().Where(hero => hero.SubCategory == HeroCategory.Hero)
            .Select(hero => 100 * Revival.ShareOfLife(skills[hero.OnReviveSkillCode].SelectMany(EffectsOf))).Distinct().ToList();
        return shares.Count == 1 ? shares : [];
    }

    IEnumerable<SkillEffectConf> EffectsOf(SkillConf skill) =>
        Tables.Rows<SkillEffectConf>().Where(effect => skill.Effects.Contains(effect.Code));

    static IEnumerable<float> SharesOfEffect(SkillEffectConf effect) =>
        (effect.EffectValType == BattleSkillEffectValType.Fix ? [] : Numbers(effect.EffectVal))
            .Concat(effect.ChangeAttrs.Split('|').SelectMany(SharesIn));

    /// <summary>Reads "action:value" and, of the two actions that change an attribute, "action:attribute:value".</summary>
    static IEnumerable<float> SharesOfAction(string entry) => entry.Split(':', 2) is not [var action, var rest] ? []
        : action == $"{AddPlayerLegionAttr:D}" || action == $"{AddTargetAttr:D}" ? SharesIn(rest)
        : Numbers(rest.Split(':')[0]);

    /// <summary>Reads "attribute:value".</summary>
    static IEnumerable<float> SharesIn(string entry) => entry.Split(':') is [var attribute, var value]
        ? Numbers(value).Select(number => Factors.Any(factor => attribute == $"{factor:D}") ? 100 * number : number)
        : [];

    static IEnumerable<float> Numbers(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? [MathF.Abs(number)] : [];
}
