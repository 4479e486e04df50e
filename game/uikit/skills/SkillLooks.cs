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

        /// <summary>What the skill is worth, with its sign and its unit.</summary>
        public string LocalValue => LanguageTextManager.GetText(LanguageKeysConst.SkillValue(skill.Code)) ?? skill.DisplayAddVal;

        /// <summary>The description for parchment, with its numbers picked out.</summary>
        public string MarkedDescription => Marked(skill.LocalDescription);

        /// <summary>The number that stands large on a card, without its sign.</summary>
        public string MainNumber => skill.DisplayAddVal[(skill.DisplayAddVal.LastIndexOf('>') + 1)..].Trim();

        /// <summary>
        /// The description for a card that shows the main number: a line for each sentence. Of "Power +12%." that leaves the name.
        /// </summary>
        public string DescriptionBelowNumber => skill.BelowNumber(Marked);

        /// <summary>The same for a dark card.</summary>
        public string LightDescriptionBelowNumber => skill.BelowNumber(sentence => sentence);

        string BelowNumber(Func<string, string> mark) => string.Join('\n', SentenceEnds().Split(skill.LocalDescription).Select(sentence =>
            Bonus().Match(sentence) is not { Success: true, Groups: [_, var name, var number] } ? mark(sentence)
            : number.Value == skill.MainNumber ? name.Value.Trim()
            : mark(name.Value + number.Value)));
    }

    public static string Marked(string description) => Numbers().Replace(description, "<color=#125B67>$0</color>");

    [GeneratedRegex(@"(?<=。)(?!$)|(?<=[.!]) ")]
    private static partial Regex SentenceEnds();

    [GeneratedRegex(@"^(\D+)([+-]\d+%?)[.。]$")]
    private static partial Regex Bonus();

    [GeneratedRegex(@"[+-]?\d+(\.\d+)?%?")]
    private static partial Regex Numbers();
}
