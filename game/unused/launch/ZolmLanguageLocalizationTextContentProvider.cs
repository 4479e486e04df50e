namespace Zolm.Logic;

/// <summary>The game's texts, for a tool that sets <see cref="LocalizationTextManager.ContentProvider"/>.</summary>
public sealed class ZolmLanguageLocalizationTextContentProvider : LocalizationTextContentProvider
{
    public override string? GetKeyValue(string key) => LanguageTextManager.GetText(key);
}
