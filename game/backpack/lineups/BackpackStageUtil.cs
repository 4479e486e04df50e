namespace ScriptsGame.Util;

public static class BackpackStageUtil
{
    /// <summary>The highest code among the challenge stages; 0 without any.</summary>
    public static int GetConfigPVEMaxStageCode() => BackpackStageConfTable.Instance.List
        .Where(stage => stage.StageTypeCode == StageType.Main).Select(stage => stage.StageCode).DefaultIfEmpty().Max();
}
