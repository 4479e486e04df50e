namespace Zolm.Logic.Ui;

public sealed partial class RunMoney
{
    /// <summary>Only the picture of a gain: nothing is added.</summary>
    public void ShowFlight(int notes)
    {
        var from = home.resShangRenPosGo.Transform.Position;
        UiUtil.ShowIconFlyEffect(Board.CoinGotFlySprite, ItemConf.BattleZhiBi, notes, from, home.resCoinPosGo.Transform.Position, 150);
        ShowGain(notes, from, ItemConf.BattleZhiBi);
    }
}
