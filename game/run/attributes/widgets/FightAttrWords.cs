namespace Zolm.Logic.Ui;

/// <summary>The words for a <see cref="BackpackAttr"/>; they are empty for one that players never see.</summary>
static partial class FightAttrWords
{
    const int StartingCoins = 4;

    public static string Name(int attr) => attr == StartingCoins || IsExplained(attr) ? TextOf("name", attr) : "";

    static bool IsExplained(int attr) => attr is (>= 5 and <= 19) or 31 or 32 or 33 or 35 or 48;

    static string TextOf(string kind, int attr) => LanguageTextManager.GetText($"fight_attr_{kind}_{attr}") ?? "";
}
