namespace Zolm.Logic.Ui;

/// <summary>Ends the adverts before battles, in an edition that has them.</summary>
public sealed partial class UIShopNoForcedAdsPackage : PackPanel
{
    public Label TextDiamondGot1 = null!;
    public Label TextSoulStoneGot1 = null!;

    protected override int PayItemId => PayItemConf.NoForcedAds2Package;

    protected override void ShowContents(string diamonds, string firstReward) =>
        (TextDiamondGot1.Text, TextSoulStoneGot1.Text) = (diamonds, firstReward);

    // The smaller pack ends them, too.
    protected override void OnBought(int payItemId)
    {
        if (payItemId is PayItemConf.NoForcedAds1Package or PayItemConf.NoForcedAds2Package) UIManager.CloseUI<UIShopNoForcedAdsPackage>();
    }
}
