namespace Zolm.Language;

/// <summary>A source of texts by key.</summary>
public abstract class LocalizationTextContentProvider
{
    public abstract string? GetKeyValue(string key);
}

/// <summary>Holds a source of texts for tools. The game's labels read <see cref="LanguageTextManager"/> directly.</summary>
public static class LocalizationTextManager
{
    public static LocalizationTextContentProvider? ContentProvider { get; set; }
}
