namespace Zolm.Language;

/// <summary>A source of texts by key.</summary>
public abstract class LocalizationTextContentProvider
{
    public abstract string? GetKeyValue(string key);
}

/// <summary>Holds a source of texts for tools. The game's labels read <see cref="LanguageTextManager"/> directly.</summary>
public static class LocalizationTextManager
{
    static readonly PerWorld<LocalizationTextContentProvider?> contentProvider = new();

    public static ref LocalizationTextContentProvider? ContentProvider => ref contentProvider.Value;
}
