namespace Zolm.Logic.Ui;

public sealed partial class PanelHomeCardOwnCtrl
{
    public static void BuildCardLevelDataDict() => CardLevels.Prepare();

    public static bool IsCardOwnReachMaxLevel(BattleAttrCardConf card) => CardLevels.IsAtTop(card);

    public bool HasLoaded() => row != null;
}
