namespace Velk.Language;

/// <summary>The player's choice of locale, kept in the preferences.</summary>
public static class LanguageSetting
{
    public const string UserSettingKeyLanguageLocale = "Language.Locale";

    /// <summary>The stored locale. The first call of an installation stores the system's.</summary>
    public static string GetLanguageLocale() =>
        GetString(UserSettingKeyLanguageLocale) is { Length: > 0 } stored ? stored : InitFirstLanguageLocale();

    /// <summary>Only stores the choice; <see cref="LanguageTextLoader"/> brings its texts.</summary>
    public static void SetLanguageLocale(string locale) => SetString(UserSettingKeyLanguageLocale, locale);

    public static string GetSystemLocale()
    {
        var language = Platform.Current.SystemLanguage;
        var locale = LanguageLocaleConfig.ConvertToLanguageLocale(language);
        EngineLog.Info($"{language} => {locale}");
        return locale;
    }

    /// <summary>Stores the system's locale and answers it.</summary>
    public static string InitFirstLanguageLocale()
    {
        var locale = GetSystemLocale();
        SetLanguageLocale(locale);
        return locale;
    }

    public static string GetString(string settingKey) => Preferences.GetString(settingKey);

    public static void SetString(string settingKey, string value) => Preferences.SetString(settingKey, value);
}
