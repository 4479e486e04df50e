namespace Zolm.Logic.Ui;

/// <summary>Most advert rewards without their advert, with diamonds and soul stones.</summary>
public sealed partial class UIShopNoAdsPackage : PackPanel
{
    public Label TextDiamondGot1 = null!;
    public Label TextDiamondGot2 = null!;
    public Label TextSoulStoneGot1 = null!;
    public Label TextSoulStoneGot2 = null!;

    protected override int PayItemId => PayItemConf.NoAdsPackage;

    protected override void ShowContents(string diamonds, string firstReward)
    {
        TextDiamondGot1.Text = TextDiamondGot2.Text = diamonds;
        TextSoulStoneGot1.Text = TextSoulStoneGot2.Text = firstReward;
    }
}
