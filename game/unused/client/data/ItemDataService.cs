/*
 * Reads the player's currencies through GetItemCount, each by its fixed item id, and can request
 * an item from the server.
 */
namespace ScriptsGame.DataService;

public sealed partial class ItemDataService
{
    public static void RequestPlayerItem(int category, int itemId) =>
        SocketManager.SendReq(new ProtoPlayerItemReq { Category = category, ItemId = itemId });

    public long GetCoin() => GetItemCount(ItemConf.Coin);

    public long GetExp() => GetItemCount(ItemConf.Exp);

    /// <summary>
    /// Counted under the id ItemConf.Hp.
    /// </summary>
    public long GetTiLi() => GetItemCount(ItemConf.Hp);

    public long GetLotteryTickets() => GetItemCount(ItemConf.LotteryTicket);
}
