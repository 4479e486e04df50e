namespace Zolm.Logic.Ui;

static partial class FightAttrWords
{
    public static string Title(int attr) => IsExplained(attr) ? TextOf("title", attr) : "";

    public static string Rule(int attr) => IsExplained(attr) ? TextOf("rule", attr) : "";
}
