namespace Zolm.Logic.Ui;

/// <summary>Loads the cached fight, without waiting for a server.</summary>
public sealed class UIBattleLoader : FightLoadingPanel
{
    public Label TextHintInfo = null!;

    public override void OnUIStart()
    {
        UIManager.CloseUI<UIBattleMatching>();
        LoadFight();
    }
}
