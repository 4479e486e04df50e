namespace Zolm.Logic.Ui;

/// <summary>The replayed fight in words, on a long scroll.</summary>
public sealed class UIBattleLog : UIPanelLogic
{
    static UIBackPackFightScene? _battleScene;

    public Button ButtonClose = null!;
    public Transform root = null!;
    public Transform scrollContent = null!;
    public BackPackBattleLogItemCtrl BattleLogItemGo = null!;

    public static void SetBattleScene(UIBackPackFightScene? scene) => _battleScene = scene;

    public override void OnUIAwake() => CloseOn(ButtonClose);

    public override void OnUIStart()
    {
        PopIn(root);
        if (_battleScene.OrNull()?.Fight is not { } fight) return;
        foreach (var line in new FightChronicle(fight).Write())
        {
            var row = BattleLogItemGo.CopyTo(scrollContent);
            row.SetLogOwner(line.me);
            row.SetLogContent(line.content);
            row.SceneObject.SetActive(true);
        }
    }
}
