namespace Velk.Language;

/// <summary>Which locale goes with the system's language.</summary>
public static class LanguageLocaleConfig
{
    /// <summary>For a system that speaks neither Chinese nor English. The boot scene's settings may name another.</summary>
    public static string DefaultLocale { get; set; } = LanguageTextManager.LOCALE_EN;

    public static string ConvertToLanguageLocale(string systemLanguage)
    {
        var name = systemLanguage.ToLowerInvariant();
        if (name.Contains("chinese"))
            return name.Contains("traditional") ? LanguageTextManager.LOCALE_ZH_TW : LanguageTextManager.LOCALE_ZH_CN;
        return name.Contains("english") ? LanguageTextManager.LOCALE_EN : DefaultLocale;
    }
}
