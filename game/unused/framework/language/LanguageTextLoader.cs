namespace Velk.Language;

public sealed partial class LanguageTextLoader
{
    public void ResetLoadingStateAsNotStart() => finishLoadingLanguageLocaleResourceFile = false;

    /// <summary>Loads the stored locale; the list of supported locales is not read.</summary>
    public IEnumerator InitLanguageLocaleResources(string allSupportedLocalesFile = "config/locale/language_locale.csv") =>
        InitLanguageLocaleResourceFile();
}
