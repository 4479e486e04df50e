namespace Zolm.Logic.Ui.Battle;

/// <summary>The end of a run that was won. A first win of a stage brings soul stones and diamonds beside the coins.</summary>
public sealed partial class PanelBattleResultWinCtrl : ResultPanel
{
    /// <summary>The sunrise, or the feast that ends the game.</summary>
    public MultiForOneObject Scenes = null!;

    public MultiImage MultiImageSliderProgress = null!;
    public Transform TransformJueSeMoveTo = null!;
    public SceneObject bangBangTangGroupGo = null!;
    public Label TextBangBangTangNum = null!;
    public SceneObject bangBangTangGroupGoNormal = null!;
    public Label TextBangBangTangNumNormal = null!;
    public SceneObject bossRewardGroupGo = null!;
    public Label TextBossDiamondNum = null!;
    public SceneObject bossRewardGroupGoNormal = null!;
    public Label TextBossDiamondNumNormal = null!;

    protected override bool IsWin => true;

    public void ShowRewards(
        bool disableAdvReward, bool showDiamonds, bool showBangBangTang, int days, int totalDays, int capsNormal, int capsAdv,
        int bangBangTangNormal, int bangBangTangAdv, int bossDiamondNormal, int bossDiamondAdv)
    {
        var isLastStage = BackpackDataService.GetCurrentStageConf().StageCode == BackpackStageUtil.GetConfigPVEMaxStageCode();
        Scenes.SetObjectIndex(isLastStage ? 1 : 0);
        bangBangTangGroupGo.SetActive(showBangBangTang);
        bangBangTangGroupGoNormal.SetActive(showBangBangTang);
        bossRewardGroupGo.SetActive(showDiamonds);
        bossRewardGroupGoNormal.SetActive(showDiamonds);
        Show(
            disableAdvReward, days, totalDays,
            new(ItemConf.Coin, capsNormal, capsAdv, TextCapsNum, TextCapsNumNormal),
            new(ItemConf.SoulStone, bangBangTangNormal, bangBangTangAdv, TextBangBangTangNum, TextBangBangTangNumNormal),
            new(ItemConf.Money, bossDiamondNormal, bossDiamondAdv, TextBossDiamondNum, TextBossDiamondNumNormal));
    }

    protected override void WalkThePath()
    {
        MultiImageSliderProgress.SetImageIndex(0);
        SliderDays.TweenSlider(1, CountingSeconds).Then(() => MultiImageSliderProgress.SetImageIndex(1));
        TransformJueSe.TweenAnchoredPosition(TransformJueSeMoveTo.AnchoredPosition, CountingSeconds);
    }
}
