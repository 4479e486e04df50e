namespace Velk.Language;

public static class LanguageTextConfParser
{
    /// <summary>Adds the lines "key=text" of a locale file to the game's texts.</summary>
    public static void Parse(string content) =>
        LanguageTextManager.Instance.SetLocaleLanguageConf(GameUtil.ParseFileToKeyValueDict(content, "="));
}
