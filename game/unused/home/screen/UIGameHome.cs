namespace Zolm.Logic.Ui;

public sealed partial class UIGameHome
{
    /// <summary>Scrolls the shop's page to its diamonds, once that has had a moment to lay itself out.</summary>
    public void JumpToShopDiamond() => Timer.Instance.AddTimerTask(.1f, () => HomeShopCtrl.OrNull()?.ScrollToDiamondCategory());

    public void ShowBattleModeOnBattling(ProtoBackpackData data) => PanelHintOngoingBattle?.SetActive(true);
}
