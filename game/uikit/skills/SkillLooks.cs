using System.Text.RegularExpressions;

namespace Zolm.Logic.Ui;

/// <summary>How a skill is shown, wherever that is.</summary>
public static partial class SkillLooks
{
    extension(SkillConf skill)
    {
        public string IconPath => $"skillicon/{skill.Icon}.png";

        /// <summary>Which of the three looks it wears: 0 common, 1 legendary, 2 mythic.</summary>
        public int QualityIndex => Math.Clamp(skill.Quality - 1, 0, 2);

        public string LocalName => LanguageTextManager.GetText(LanguageKeysConst.SkillName(skill.Code)) ?? skill.Name;

        public string LocalDescription => LanguageTextManager.GetText(LanguageKeysConst.SkillDescription(skill.Code)) ?? skill.Description;

        /// <summary>The description for parchment, with its numbers picked out.</summary>
        public string MarkedDescription => Numbers().Replace(skill.LocalDescription, "<color=#1A8188>$0</color>");
    }

    [GeneratedRegex(@"[+-]?\d+(\.\d+)?%?")]
    private static partial Regex Numbers();
}
