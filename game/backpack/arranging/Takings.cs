namespace ScriptsGame.Util;

/// <summary>What an item sells for, and the money that flies from the board to the bar.</summary>
sealed class Takings(PanelBackPackBuJuCtrl panel)
{
    const int CoinIconId = 12;
    const int CapsIconId = 1;
    const int MostIconsOfGain = 10;
    const int MostIconsOfSale = 3;
    const int IconScatter = 200;

    public int WorthOf(ProtoBackpackItem item, UIBackPackBattleRoundHome? roundHome)
    {
        var price = ConstConfTable.GetInt(ConstConf.BackpackItemSellPrice) * BackpackItemConfUtil.GetBackpackItemLevel(item.ItemId);
        return panel.IsBagItemNeedToGetByAdv(item.ObjectId) ? 0 : roundHome?.Money.Raised(price) ?? price;
    }

    public void ShowSale(int coins, Vector3 from)
    {
        ShowCoins(Math.Min(coins, MostIconsOfSale), from);
        UISystemNotify.Instance?.ShowResGotNumFlyEffect(coins, from, .4f, screenBeginFlyRange: 0, moveScreenYHeight: 300);
    }

    public void ShowCoins(int count, Vector3 from) => Fly(panel.CoinGotFlySprite, CoinIconId, count, from, panel.CoinGotFlyToTransform);

    public void ShowCaps(int count, Vector3 from) => Fly(panel.CapsGotFlySprite, CapsIconId, count, from, panel.CapsGotFlyToTransform);

    static void Fly(Sprite? icon, int iconId, int count, Vector3 from, Transform? to)
    {
        if (to != null) UiUtil.ShowIconFlyEffect(icon, iconId, Math.Min(count, MostIconsOfGain), from, to.Position, IconScatter);
    }
}
