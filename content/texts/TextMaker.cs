using System.Text;
using System.Text.RegularExpressions;

namespace Pip.Content;

/// <summary>
/// Turns lines "key | Chinese | English" into the game's locale files. Both languages stand on one line, so that none is forgotten.
/// "name_107..109" stands for three keys, and <see cref="Placeholders"/> for the numbers of their rows.
/// </summary>
sealed partial class TextMaker : AssetMaker
{
    static readonly string[] Locales = ["zh_cn", "zh_cn_to_en"];
    static readonly (string Folder, string Origin)[] Families = [("texts/interface", "game_app"), ("texts/tables", "excel")];

    /// <summary>Here each language stands under its own name.</summary>
    const string LanguageNames = "texts/interface/languages.txt";

    /// <summary>A text may leave one out in a language, but not name another in its place.</summary>
    static readonly (string Chinese, string English)[] Currencies =
        [("钻石", "diamond"), ("金币", "coin"), ("钞票", "note"), ("魂石", "soul stone"), ("徽章", "badge"), ("体力", "stamina")];

    public override IEnumerable<string> Inputs => ["texts", .. RowNumbers.Inputs];

    /// <summary>The text of every key in each language, Chinese first. Keys are found in any case.</summary>
    public static IEnumerable<Dictionary<string, string>> TextsIn(AssetSet assets) => Locales.Select(locale => Families
        .SelectMany(family => assets.Text(PathOf(family.Origin, locale)).Split('\n'))
        .Select(line => line.Split('=', 2))
        .Where(pair => pair.Length == 2)
        .ToDictionary(pair => pair[0], pair => pair[1], StringComparer.OrdinalIgnoreCase));

    public static Dictionary<string, string> ChineseIn(AssetSet assets) => TextsIn(assets).First();

    /// <summary>Every key that has a text, in any case.</summary>
    public static HashSet<string> KeysIn(AssetSet assets) => ChineseIn(assets).Keys.ToHashSet(StringComparer.OrdinalIgnoreCase);

    public override IEnumerable<AssetFile> Make(ContentFolder content)
    {
        var placeByKey = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var placeholders = new Placeholders(new RowNumbers(content));
        foreach (var (folder, origin) in Families)
        {
            var rows = content.Files(folder, "*.txt").SelectMany(file => RowsOf(content, file, placeByKey)).ToList();
            for (var column = 0; column < Locales.Length; column++)
            {
                var lines = rows.Select(row => $"{row[0]}={placeholders.Fill(placeByKey[row[0]], row[column + 1], row[0])}\n");
                var text = "# Made by the content program.\n" + string.Concat(lines);
                yield return new AssetFile(PathOf(origin, Locales[column]), Encoding.UTF8.GetBytes(text));
            }
        }
    }

    static string PathOf(string origin, string locale) => $"config/locale/app_text_extract_from_{origin}_{locale}.txt";

    static IEnumerable<string[]> RowsOf(ContentFolder content, string file, Dictionary<string, string> placeByKey)
    {
        var keyByWords = new Dictionary<(string, string), string>();
        foreach (var (index, line) in content.ReadText(file).Split('\n').Index())
        {
            if (string.IsNullOrWhiteSpace(line) || line.StartsWith('#')) continue;
            var place = $"{file}({index + 1})";
            var row = line.Split('|', StringSplitOptions.TrimEntries);
            if (row.Length != Locales.Length + 1 || row.Contains(""))
                throw new ContentException($"{place}: expected \"key | Chinese | English\"");
            var numbers = NumbersIn(row[1]);
            numbers.SymmetricExceptWith(NumbersIn(row[2]));
            if (numbers.Count > 0) throw new ContentException($"{place}: in one language only: {string.Join(", ", numbers)}");
            var named = Currencies.Select(money =>
                (row[1].Contains(money.Chinese), row[2].Contains(money.English, StringComparison.OrdinalIgnoreCase)));
            if (named.Contains((true, false)) && named.Contains((false, true)))
                throw new ContentException($"{place}: the languages name different currencies");
            // "yes/no" and "{0}/night" are no such slips.
            if (Regex.IsMatch(line, @"/n(?!ight|o\b)")) throw new ContentException($"{place}: a line feed is written as \\n");
            if (row[1] == row[2] && file != LanguageNames) throw new ContentException($"{place}: both languages say the same");
            // Rows may share their words, but in the interface a copy has mostly taken another text's place.
            if (file.StartsWith(Families[0].Folder) && !keyByWords.TryAdd((row[1], row[2]), row[0]))
                throw new ContentException($"{place}: says the same as {keyByWords[(row[1], row[2])]}");
            foreach (var key in KeysOf(row[0]))
            {
                if (!placeByKey.TryAdd(key, place)) throw new ContentException($"{place}: {key} already stands at {placeByKey[key]}");
                yield return [key, .. row[1..]];
            }
        }
    }

    static HashSet<string> NumbersIn(string text) => [.. Number().Matches(text).Select(match => match.Value)];

    static IEnumerable<string> KeysOf(string key)
    {
        if (Several().Match(key).Groups is not [_, { Success: true } name, var first, var last]) return [key];
        var number = int.Parse(first.Value);
        return Enumerable.Range(number, int.Parse(last.Value) - number + 1).Select(each => $"{name}{each}");
    }

    /// <summary>A placeholder, or a number of more than one digit, as a smaller one can be a word.</summary>
    [GeneratedRegex(@"\{[^{}]*\}|\d{2,}")]
    private static partial Regex Number();

    [GeneratedRegex(@"^(\w*?)(\d{1,9})\.\.(\d{1,9})$")]
    private static partial Regex Several();
}
