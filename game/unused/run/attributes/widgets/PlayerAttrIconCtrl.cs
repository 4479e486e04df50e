namespace Zolm.Logic.Ui;

public sealed partial class PlayerAttrIconCtrl
{
    /// <summary>Empty for an attribute that isn't explained.</summary>
    public static string GetAttrExplainTitle(int attr) => FightAttrWords.Title(attr);

    /// <inheritdoc cref="GetAttrExplainTitle"/>
    public static string GetAttrExplainDesc(int attr) => FightAttrWords.Rule(attr);

    public void EmptyIcon() => Show(null);
}
