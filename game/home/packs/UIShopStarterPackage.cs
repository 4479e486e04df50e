namespace Zolm.Logic.Ui;

/// <summary>Diamonds, and a piggy bank that raises the coin multiplier.</summary>
public sealed class UIShopStarterPackage : PackPanel
{
    public Label TextDiamondGot = null!;

    protected override int PayItemId => PayItemConf.StarterPackage;

    protected override void ShowContents(string diamonds, string firstReward) => TextDiamondGot.Text = diamonds;
}
