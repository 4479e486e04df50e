namespace ScriptsGame.Util;

/// <summary>What an item sells for, and the money that flies from the board to the bar.</summary>
sealed class Takings(PanelBackPackBuJuCtrl panel)
{
    const int MostIconsOfGain = 10;
    const int MostIconsOfSale = 3;
    const int IconScatter = 200;

    /// <summary>Where numbers rise: beside the hero's life, which would be covered as the box is sold for a battle.</summary>
    const float NumbersX = 3.7f;

    public int WorthOf(ProtoBackpackItem item, UIBackPackBattleRoundHome? roundHome)
    {
        var price = ConstConfTable.GetInt(ConstConf.BackpackItemSellPrice) * BackpackItemConfUtil.GetBackpackItemLevel(item.ItemId);
        return panel.IsBagItemNeedToGetByAdv(item.ObjectId) ? 0 : roundHome?.Money.Raised(price) ?? price;
    }

    public void ShowSale(int notes, Vector3 place)
    {
        ShowNotes(Math.Min(notes, MostIconsOfSale), place);
        UISystemNotify.Instance?.ShowResGotNumFlyEffect(
            notes, place with { X = NumbersX }, .4f, 0, 300, ItemConf.BattleZhiBi);
    }

    public void ShowNotes(int count, Vector3 from) =>
        Fly(panel.CoinGotFlySprite, ItemConf.BattleZhiBi, count, from, panel.CoinGotFlyToTransform);

    public void ShowCoins(int count, Vector3 from) =>
        Fly(panel.CapsGotFlySprite, ItemConf.Coin, count, from, panel.CapsGotFlyToTransform);

    static void Fly(Sprite? icon, int iconId, int count, Vector3 from, Transform? to)
    {
        if (to != null) UiUtil.ShowIconFlyEffect(icon, iconId, Math.Min(count, MostIconsOfGain), from, to.Position, IconScatter);
    }
}
