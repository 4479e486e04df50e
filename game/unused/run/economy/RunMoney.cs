namespace Zolm.Logic.Ui;

public sealed partial class RunMoney
{
    const int CoinIconItem = 12;

    /// <summary>Only the picture of a gain: nothing is added.</summary>
    public void ShowFlight(int coins)
    {
        var from = home.resShangRenPosGo.Transform.Position;
        UiUtil.ShowIconFlyEffect(Board.CoinGotFlySprite, CoinIconItem, coins, from, home.resCoinPosGo.Transform.Position, 150);
        ShowGain(coins, from, AnimationUIFlyResGotNumCtrl.Notes);
    }
}
