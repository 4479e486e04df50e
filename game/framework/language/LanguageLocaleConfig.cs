namespace Velk.Language;

/// <summary>Which locale goes with the system's language.</summary>
public static class LanguageLocaleConfig
{
    /// <summary>A system that speaks neither Chinese nor English gets the locale that the boot scene names.</summary>
    public static string ConvertToLanguageLocale(string systemLanguage)
    {
        var name = systemLanguage.ToLowerInvariant();
        if (name.Contains("chinese"))
            return name.Contains("traditional") ? LanguageTextManager.LOCALE_ZH_TW : LanguageTextManager.LOCALE_ZH_CN;
        if (name.Contains("english")) return LanguageTextManager.LOCALE_EN;
        return AppSetting.Instance?.defaultLocale ?? LanguageTextManager.LOCALE_EN;
    }
}
