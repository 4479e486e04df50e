namespace Zolm.Logic.Ui;

public sealed partial class PanelBackPackBattleRoundResCtrl
{
    /// <summary>The name of a <see cref="BackpackBattleMode"/> that is given as a text.</summary>
    public static string GetBattleModeDesc(string? battleMode) => LanguageTextManager.GetText(
        (BackpackBattleMode)StringUtils.ToInt32(battleMode) switch
        {
            BackpackBattleMode.Ranked => LanguageKeysConst.ui_text_mode_ranked,
            BackpackBattleMode.UnRanked => LanguageKeysConst.ui_text_mode_casual,
            BackpackBattleMode.PVEStory => LanguageKeysConst.ui_text_mode_story,
            BackpackBattleMode.Expedition => LanguageKeysConst.ui_text_mode_expedition,
            BackpackBattleMode.NewUserGuide => LanguageKeysConst.ui_text_mode_training,
            _ => LanguageKeysConst.ui_text_mode_other,
        }) ?? "";

    public void UpdateUIStatData()
    {
        if (BackpackDataService.LatestBackpackData != null) UpdateCoin(showAnimation: false);
    }
}
