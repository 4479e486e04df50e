namespace zolm.confapi;

/// <summary>A Chinese text; the game takes its texts from the locale files instead.</summary>
public sealed class AppLanguageTextZhCnConf : KeyAbleConf<string>
{
    public string LangKey = "";
    public string LangValue = "";

    public override string GetConfKey() => LangKey;
}

public sealed class AppLanguageTextZhCnConfTable : ConfTable<AppLanguageTextZhCnConfTable, string, AppLanguageTextZhCnConf>;
