/*
 * Carries a finished run's figures to the panel of a win or a defeat. The round home builds it
 * once the course has ended and calls either ShowWon or ShowLost. Both multiply the caps by a
 * configured rate for the advert's offer; a win also unlocks the stage's prize before its panel
 * opens.
 */
using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>What a run has brought in, on its way to the panel that pays it.</summary>
readonly record struct RunResult(MonsterGenContext LastBattle, int Days, int Caps, int Diamonds, int SoulStones)
{
    int TotalDays => BackpackDataService.GetCurrentStageConf().Rounds;

    int CapsByAdvert => Caps * ConstConfTable.GetInt(ConstConf.BackpackAdvRewardCapsRate);

    /// <summary>
    /// With a preMaxRound of 5, a run that ends on day 7 shows 7.
    /// </summary>
    public void ShowLost(PanelBattleResultFailCtrl panel) => panel.ShowRewards(
        LastBattle.DisableBattleEndAdvReward, Days, TotalDays, Math.Max(LastBattle.preMaxRound, Days), Caps, CapsByAdvert);

    public void ShowWon(PanelBattleResultWinCtrl panel, bool showDiamonds, bool showSoulStones)
    {
        MockDb.ChangePlayer(player => player.UnlockPrizeOf(BackpackDataService.GetCurrentStageConf()));
        panel.ShowRewards(
            LastBattle.DisableBattleEndAdvReward, showDiamonds, showSoulStones, Days, TotalDays, Caps, CapsByAdvert,
            SoulStones, SoulStones * ConstConfTable.GetInt(ConstConf.BackpackAdvRewardBangBangTangRate),
            Diamonds, Diamonds * ConstConfTable.GetInt(ConstConf.BackpackAdvRewardDiamondRate));
    }
}
