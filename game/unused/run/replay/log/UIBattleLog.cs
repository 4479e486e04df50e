namespace Zolm.Logic.Ui;

public sealed partial class UIBattleLog
{
    const int SampleRows = 20;

    // The log has no filter to choose: every line passes, of the own side ("WoFang") and of the other ("DuiFang").
    public static bool IsMatchLogCondition() => true;

    public static bool IsMatchLogConditionWoFangAndDuiFang() => true;

    public static bool IsMatchLogConditionWoFangAndDuiFangByLegionId() => true;

    public static bool IsMatchOtherChangeCondition() => true;

    public static bool IsWoFang(int legionId, int ownLegionId) => legionId == ownLegionId;

    public static int ConvertFloatToIntFromString(string text) => (int)FightRecord.Number(text);

    /// <summary>Only for a log that shows a fight.</summary>
    public string formatLogicTime(int frameLogicId) => chronicle!.TimeOf(frameLogicId);

    public string getBattleTimeInfo(int frameLogicId) => formatLogicTime(frameLogicId);

    /// <summary>Adds rows of both sides, to check the layout with.</summary>
    public void ShowLogContents() => AppSetting.ForDevelopers(() => LoadContent(Enumerable.Range(1, SampleRows).Select(row =>
        new UIBattleLogItemData(me: row % 2 == 1, AttrChangeWords.Rise(BackpackAttr.Poison, $"{row}", default, isTimed: false)))));
}
