using System.Text.Json;

namespace Pip.Engine;

public enum FontFace
{
    /// <summary>For labels: thick letters with rounded corners, and a face of their own for Latin letters and digits.</summary>
    Heavy,

    /// <summary>For sentences.</summary>
    Plain,
}

/// <summary>
/// A family of faces. Its file is JSON that names the assets "Heavy", "Latin" and "Plain". "Shapes" can hold pairs of characters: the
/// first of each is drawn as the second. "Words" can name a text of Chinese ones, which no line tears.
/// </summary>
public sealed class Font(Typeface heavy, Typeface latin, Lazy<Typeface> plain, string shapes = "", string words = "") : EngineObject
{
    // The Latin face runs small.
    const float LatinScale = 1.1f;

    // From here on come the dashes, quotation marks and signs that Chinese text sets at full width.
    const int FirstWideCharacter = 0x2000;

    readonly Dictionary<int, int> shapes = shapes.Chunk(2).ToDictionary(pair => (int)pair[0], pair => (int)pair[1]);
    readonly HashSet<(int, int)> pairsInWords = [.. words.Zip(words.Skip(1), (character, next) => ((int)character, (int)next))];

    /// <summary>The family of labels that name none: the first one read that still lives.</summary>
    public static Font? Default
    {
        get => World.Current.DefaultFont.OrNull();
        private set => World.Current.DefaultFont = value;
    }

    /// <summary>Takes the place of every label's own family.</summary>
    public static Font? Override
    {
        get => World.Current.FontOverride.OrNull();
        set => World.Current.FontOverride = value;
    }

    internal DigitSheet DigitSheet => field ??= new DigitSheet(this);

    internal static Font Read(byte[] json, AssetSource assets)
    {
        using var family = JsonDocument.Parse(json);
        string PathOf(string face) => family.RootElement.GetProperty(face).GetString()!;
        var (heavy, plainPath) = (assets.Require<Typeface>(PathOf("Heavy")), PathOf("Plain"));

        // The first screen has no sentences, and needn't wait for their 10 MB.
        var plain = new Lazy<Typeface>(() => assets.Load(plainPath) as Typeface ?? heavy);
        var shapes = family.RootElement.TryGetProperty("Shapes", out var pairs) ? pairs.GetString()! : "";
        var words = family.RootElement.TryGetProperty("Words", out var path) ? assets.Require<TextAsset>(path.GetString()!).Text : "";
        var font = new Font(heavy, assets.Require<Typeface>(PathOf("Latin")), plain, shapes, words);
        Default ??= font;
        return font;
    }

    /// <summary>Whether two characters stand side by side in a word.</summary>
    internal bool HasInWord(int character, int next) => pairsInWords.Contains((character, next));

    internal Glyph GlyphOf(int character, FontFace face)
    {
        character = shapes.GetValueOrDefault(character, character);
        var isLatin = face == FontFace.Heavy && character < FirstWideCharacter && latin.GlyphOf(character).Id != 0;
        var (typeface, scale) = isLatin ? (latin, LatinScale) : (face == FontFace.Heavy ? heavy : plain.Value, 1);
        var (id, advance) = typeface.GlyphOf(character);
        return new Glyph(typeface, id, scale, advance * scale);
    }
}

/// <summary>How a character is drawn; scale and advance are shares of the font size.</summary>
readonly record struct Glyph(Typeface? Typeface, ushort Id, float Scale, float Advance);
