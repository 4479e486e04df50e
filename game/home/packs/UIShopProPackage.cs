namespace Zolm.Logic.Ui;

/// <summary>More diamonds, and a golden piggy bank that raises the coin multiplier further.</summary>
public sealed class UIShopProPackage : PackPanel
{
    public Label TextDiamondGot = null!;

    protected override int PayItemId => PayItemConf.ProPackage;

    protected override void ShowContents(string diamonds, string firstReward) => TextDiamondGot.Text = diamonds;
}
