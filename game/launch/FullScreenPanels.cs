namespace Zolm.Logic;

/// <summary>A window is loaded while the screen behind it goes on. These replace the screen, and should do so at the tap.</summary>
static class FullScreenPanels
{
    /// <summary>Has them read behind the start screen, those first that are needed first.</summary>
    public static void ReadAhead()
    {
        UIManager.Expect<UIGameHome>();
        UIManager.Expect<UIBackPackBattleRoundHome>();
        UIManager.Expect<UIHomeTraining>();
        UIManager.Expect<UIHomeCard>();
        UIManager.Expect<UIPlayerEquipWeapon>();
        UIManager.Expect<UIBattlePass>();
        UIManager.Expect<UIGuideItems>();
        UIManager.Expect<UIBackPackHelp>();
        UIManager.Expect<UIHeroNewGotHint>();
        UIManager.Expect<UIBattleMatching>();
        UIManager.Expect<UIBattleEnterInfo>();
        UIManager.Expect<UIBackPackFightScene>();
        UIManager.Expect<UILineupEditor>();
    }
}
