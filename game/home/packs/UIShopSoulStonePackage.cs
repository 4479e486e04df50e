namespace Zolm.Logic.Ui;

/// <summary>Soul stones for diamonds.</summary>
public sealed class UIShopSoulStonePackage : PackPanel
{
    public Label TextDiamondGot = null!;

    protected override int PayItemId => PayItemConf.PaySoulStone1;

    protected override void ShowContents(string diamonds, string firstReward) => TextDiamondGot.Text = firstReward;

    // It stays open, to be bought again.
    protected override void OnBought(int payItemId) { }
}
