/*
 * Starts several shopper processes at once, kills each after a short random delay, and checks what
 * their folders hold. ShopUntilKilled returns how many purchases the shopper had printed as
 * answered. The test then opens the folders one after another in a game of its own process and
 * compares the stored purchase count with that number, and the coins and diamonds with the count.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class KilledGameTests : IDisposable
{
    const int Games = 4;

    /// <summary>One a frame, for as long as a reply takes.</summary>
    const int PurchasesUnderWay = 12;

    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    readonly DirectoryInfo root = Directory.CreateTempSubdirectory("pip-killed-");

    public void Dispose() => root.Delete(recursive: true);

    [Fact]
    public async Task A_process_killed_while_it_saves_leaves_every_purchase_whole_and_loses_none_that_was_answered()
    {
        var folders = Enumerable.Range(1, Games).Select(number => root.CreateSubdirectory($"{number}").FullName).ToList();
        var answered = await Task.WhenAll(folders.Select(ShopUntilKilled));

        foreach (var (folder, purchases) in folders.Zip(answered))
        {
            using var game = HeadlessGame.WithServices(_ => new Platform(folder));
            var bought = MockPlayerDataService.GetTotalBoughtCount(EndlessShopper.Offer);
            // A purchase may be stored before its reply is printed, so the stored count may run
            // ahead by up to PurchasesUnderWay, but must not fall behind.
            Assert.InRange(bought, purchases, purchases + PurchasesUnderWay);
            // Both sums use the same count, so a purchase stored with its goods but not its price
            // fails here.
            Assert.Equal(
                (EndlessShopper.Coins * bought, EndlessShopper.Diamonds - EndlessShopper.Price * bought),
                (Purse.CountOf(ItemConf.Coin), Purse.Diamonds));
        }
    }

    /// <returns>The purchases whose replies had come.</returns>
    static async Task<int> ShopUntilKilled(string folder)
    {
        using var shopper = EndlessShopper.Start(folder);
        Task<string> laterPurchases;
        try
        {
            Assert.Equal("1", await shopper.StandardOutput.ReadLineAsync().WaitAsync(Patience));
            // Reading begins before the kill, so the shopper can't stall on a full pipe.
            laterPurchases = shopper.StandardOutput.ReadToEndAsync();

            // The game does little else but save, so any moment is likely to be in the middle of it.
            await Task.Delay(Random.Shared.Next(50, 250));
        }
        finally
        {
            // Stands in the finally block so that a timeout or failed check leaves no shopper
            // running.
            shopper.Kill();
            await shopper.WaitForExitAsync();
        }
        // The first line was read on its own, hence the 1. Counting line ends leaves out a number
        // cut off by the kill.
        return 1 + (await laterPurchases).Count('\n');
    }
}
