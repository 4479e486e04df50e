namespace Zolm.Logic.Ui.Battle;

public static partial class BattleBuildingUtil
{
    public static bool HasBuildingNextLevel(BuildingCategory buildingCategory, int nowLevel) =>
        GetBuildingConf(buildingCategory, nowLevel + 1) != null;
}
