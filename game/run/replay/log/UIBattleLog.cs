namespace Zolm.Logic.Ui;

/// <summary>The replayed fight in words, on a long scroll.</summary>
public sealed class UIBattleLog : UIPanelLogic
{
    const int SampleRows = 20;

    static readonly PerWorld<UIBackPackFightScene?> battleScene = new();

    public Button ButtonClose = null!;
    public Transform root = null!;
    public Transform scrollContent = null!;
    public BackPackBattleLogItemCtrl BattleLogItemGo = null!;

    FightChronicle? chronicle;

    public static UIBackPackFightScene? _battleScene { get => battleScene.Value; private set => battleScene.Value = value; }

    public static void SetBattleScene(UIBackPackFightScene? scene) => _battleScene = scene;

    // The log has no filter to choose: every line passes, of the own side ("WoFang") and of the other ("DuiFang").
    [Offered] public static bool IsMatchLogCondition() => true;

    [Offered] public static bool IsMatchLogConditionWoFangAndDuiFang() => true;

    [Offered] public static bool IsMatchLogConditionWoFangAndDuiFangByLegionId() => true;

    [Offered] public static bool IsMatchOtherChangeCondition() => true;

    [Offered] public static bool IsWoFang(int legionId, int ownLegionId) => legionId == ownLegionId;

    public static bool IsWoFang(string playerId, string? ownPlayerId) => playerId == ownPlayerId;

    [Offered] public static int ConvertFloatToIntFromString(string text) => (int)FightRecord.Number(text);

    public override void OnUIAwake() => CloseOn(ButtonClose);

    public override void OnUIStart()
    {
        PopIn(root);
        if (_battleScene.OrNull()?.Fight is not { } fight) return;
        chronicle = new FightChronicle(fight);
        LoadContent(chronicle.Write());
    }

    /// <summary>Only for a log that shows a fight.</summary>
    public string formatLogicTime(int frameLogicId) => chronicle!.TimeOf(frameLogicId);

    [Offered] public string getBattleTimeInfo(int frameLogicId) => formatLogicTime(frameLogicId);

    /// <summary>Adds rows of both sides, to check the layout with.</summary>
    [Offered]
    public void ShowLogContents() => AppSetting.ForDevelopers(() => LoadContent(Enumerable.Range(1, SampleRows).Select(row =>
        new UIBattleLogItemData(me: row % 2 == 1, AttrChangeWords.Rise(BackpackAttr.Poison, $"{row}", default, isTimed: false)))));

    void LoadContent(IEnumerable<UIBattleLogItemData> lines)
    {
        foreach (var line in lines)
        {
            var row = BattleLogItemGo.CopyTo(scrollContent);
            row.SetLogOwner(line.me);
            row.SetLogContent(line.content);
            row.SceneObject.SetActive(true);
        }
    }
}
