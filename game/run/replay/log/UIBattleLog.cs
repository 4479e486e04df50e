/*
 * Shows the written log as rows: opening takes the fight from the scene last given to
 * SetBattleScene, has a FightChronicle write its lines, and copies the row template for each. The
 * scene must therefore be set before the panel opens; without a scene or a fight the panel still
 * pops in, but has no rows.
 */
namespace Zolm.Logic.Ui;

/// <summary>The replayed fight in words, on a long scroll.</summary>
public sealed partial class UIBattleLog : UIPanelLogic
{
    static readonly PerWorld<UIBackPackFightScene?> battleScene = new();

    public Button ButtonClose = null!;
    public Transform root = null!;
    public Transform scrollContent = null!;
    public BackPackBattleLogItemCtrl BattleLogItemGo = null!;

    FightChronicle? chronicle;

    public static UIBackPackFightScene? _battleScene { get => battleScene.Value; private set => battleScene.Value = value; }

    public static void SetBattleScene(UIBackPackFightScene? scene) => _battleScene = scene;

    public static bool IsWoFang(string playerId, string? ownPlayerId) => playerId == ownPlayerId;

    public override void OnUIAwake() => CloseOn(ButtonClose);

    public override void OnUIStart()
    {
        PopIn(root);
        if (_battleScene.OrNull()?.Fight is not { } fight) return;
        chronicle = new FightChronicle(fight);
        LoadContent(chronicle.Write());
    }

    void LoadContent(IEnumerable<UIBattleLogItemData> lines)
    {
        foreach (var line in lines)
        {
            var row = BattleLogItemGo.CopyTo(scrollContent);
            row.SetLogOwner(line.me);
            row.SetLogContent(line.content);
            // The copy is switched on last, when its colours and text are already set.
            row.SceneObject.SetActive(true);
        }
    }
}
