using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Shows the heads of the run's hero and of the stage's boss, if it has one.</summary>
public sealed class RunHeads : Component
{
    public Image HeroHead = null!;
    public Image BossHead = null!;

    protected override void OnWake()
    {
        UiUtil.RefreshUIHeadIcon(HeroHead, BackpackDataService.ChosenHero.Code.ToString(CultureInfo.InvariantCulture));
        UiUtil.RefreshUIHeadIcon(BossHead, BackpackDataService.GetCurrentStageConf().BossMonsterId);
    }
}
