using System.Diagnostics;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>A game in a process of its own that buys coins in every frame, and so saves, until it is killed.</summary>
static class EndlessShopper
{
    public const int Offer = PayItemConf.PayCoin1;
    public const long Diamonds = 1_000_000_000;
    public const int Price = 20;
    public const int Coins = 300;

    /// <summary>The child prints the number of each purchase as the reply to it comes.</summary>
    public static Process Start(string folder)
    {
        var start = OwnProcess.Of(nameof(EndlessShopper), folder);

        // A killed process can't clear its temporary files away, so they go where the test does.
        start.Environment["TMPDIR"] = start.Environment["TMP"] = Directory.CreateDirectory(Path.Combine(folder, "temporary")).FullName;
        return Process.Start(start)!;
    }

    public static void Shop(string folder)
    {
        using var game = HeadlessGame.WithServices(_ => new Platform(folder));
        var assets = new AssetCopy();
        AllTables.Load(path => assets[path]);
        MockDb.GetPlayersBean();
        MockDb.getPlayerItem(ItemCategoryConf.Item, ItemConf.Money)!.count = Diamonds;
        MockDb.getPlayerItem(ItemCategoryConf.Item, ItemConf.Coin)!.count = 0;
        var offer = PayItemConfTable.Instance.Dict[Offer];
        (offer.PayPrice, offer.DirectRewards) = (Price, [$"{ItemCategoryConf.Item}:{ItemConf.Coin}:{Coins}"]);

        // The input ends with the test run, however that ends.
        var orphaned = Task.Run(Console.In.ReadToEnd);
        ZolmDataResponse.AddCallback<ProtoBuyShopPayItemRes>(reply => Console.WriteLine(reply.TotalBoughtCount));
        while (!orphaned.IsCompleted)
        {
            SocketManager.SendReq(new ProtoBuyShopPayItemReq { Id = Offer });
            game.Step();
        }
    }
}
