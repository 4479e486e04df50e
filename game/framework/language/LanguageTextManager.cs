using System.Globalization;

namespace Velk.Language;

/// <summary>The texts of the current locale, by key.</summary>
public sealed class LanguageTextManager : Singleton<LanguageTextManager>
{
    public const string LOCALE_ZH_CN = "zh_cn";
    public const string LOCALE_ZH_TW = "zh_tw";
    public const string LOCALE_EN = "en";

    /// <summary>The key of the current language's own name, set after each load.</summary>
    public const string UsingLanguageKey = "dynamic_content_using_language";

    /// <summary>The key of the stage that the home screen shows, set by that screen.</summary>
    public const string CurrentStageNameKey = "dynamic_content_current_stage_name";

    const int LongestKeyOnStack = 256;

    readonly Dictionary<string, string?> localeDict = new(StringComparer.Ordinal);

    /// <summary>The text of a key in any letter case, or null. Labels ask every frame, so this allocates nothing.</summary>
    public static string? GetText(string? key)
    {
        if (key == null) return null;
        var lowered = key.Length <= LongestKeyOnStack ? stackalloc char[key.Length] : new char[key.Length];
        key.AsSpan().ToLowerInvariant(lowered);
        return Instance.localeDict.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(lowered, out var text) ? text : null;
    }

    /// <summary>The text with its placeholders filled. If they don't fit the arguments, that is logged and they stay.</summary>
    public static string? GetText(string? key, params ReadOnlySpan<object?> args)
    {
        var text = GetText(key);
        if (text == null || args.IsEmpty) return text;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, args);
        }
        catch (FormatException failure)
        {
            EngineLog.Error($"{key}: {failure.Message}");
            return text;
        }
    }

    /// <summary>Adds a file's texts over those that are there; a backslash and an n become a line break.</summary>
    public void SetLocaleLanguageConf(IReadOnlyDictionary<string, string>? confDict)
    {
        if (confDict is not { Count: > 0 }) return;
        EngineLog.Info($"SetLocaleLanguageConf: {confDict.Count}");
        foreach (var (key, text) in confDict) localeDict[key] = text.Replace(@"\n", "\n");
    }

    /// <summary>Sets a text until the next load of a locale. Only a lower-case key can be found again.</summary>
    public void UpdateDynamicLanguageKeyValue(string key, string? val) => localeDict[key] = val;

    public void ClearAllPreLoadedData() => localeDict.Clear();
}
