namespace Zolm.Logic.Ui;

/// <summary>One level of a card and its value; the level that the card has now is marked.</summary>
public sealed class BattleAttrCardInfoLevelDataCtrl : Component
{
    public Label TextLevel = null!;
    public Label TextData = null!;
    public Label TextLevelActive = null!;
    public Label TextDataActive = null!;
    public MultiForOneObject multiForOneObject = null!;

    /// <summary>On top of the neutral base. A run adds the card's own part to the hero's base instead.</summary>
    public static float GetBattleAttrCardLevelDisplayVal(BattleAttrCardLevelConf row) =>
        BWar.GetKeyBaseInitAttrData().GetAttrVal((BattleAttr)row.AttrId) + row.AttrValOfThisLevel;

    public static string FormatValue(BattleAttrCardLevelConf row) =>
        BattleAttrIconContainerCtrl.FormatBattleAttrDisplayValForCard((BattleAttr)row.AttrId, GetBattleAttrCardLevelDisplayVal(row));

    public void LoadContent(BattleAttrCardLevelConf row, int currentLevel)
    {
        TextLevel.Text = TextLevelActive.Text = $"Lv.{row.Level}";
        TextData.Text = TextDataActive.Text = FormatValue(row);
        multiForOneObject.SetObjectIndex(row.Level == currentLevel ? 1 : 0);
    }
}
