namespace Zolm.Logic.Ui;

/// <summary>Coins for diamonds.</summary>
public sealed class UIShopCoinPackage : PackPanel
{
    public Label TextDiamondGot = null!;

    protected override int PayItemId => PayItemConf.PayCoin1;

    protected override void ShowContents(string diamonds, string firstReward) => TextDiamondGot.Text = firstReward;

    // It stays open, to be bought again.
    protected override void OnBought(int payItemId) { }
}
