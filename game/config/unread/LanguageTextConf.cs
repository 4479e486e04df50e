namespace zolm.confapi;

/// <summary>An interface text; the game takes its texts from the locale files instead. The build adds a constant for each key.</summary>
public sealed partial class LanguageTextConf : KeyAbleConf<string>
{
    public string Key = "";
    public string TextValue = "";
    public string Comment = "";

    public override string GetConfKey() => Key;
}

public sealed class LanguageTextConfTable : ConfTable<LanguageTextConfTable, string, LanguageTextConf>;
