/*
 * Checks that replies wait for the save they depend on while the game keeps running, and that a
 * failing save blocks nothing. SlowDevice replaces the platform and holds each Store call for as
 * long as IsStalled is set. A test stalls the device, acts, steps frames, and then either releases
 * the disk or looks at the state meanwhile.
 */
using System.Threading;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class SlowDiskTests : IDisposable
{
    readonly HeadlessGame game = HeadlessGame.AtHome(platform: folder => new SlowDevice(folder)).Advance(1);

    SlowDevice Device => (SlowDevice)game.World.Platform;

    public void Dispose()
    {
        // Released first, since a save still held in Store would otherwise keep waiting for up to
        // 30 seconds.
        Device.IsStalled = false;
        game.Dispose();
    }

    [Fact]
    public void Replies_wait_in_their_order_for_the_save_while_frames_go_on()
    {
        List<string> heard = [];
        // The file is read at the moment the reply arrives, so True proves that the save had
        // reached the disk before it.
        ZolmDataResponse.AddCallback<ProtoBuyShopPayItemRes>(_ => heard.Add($"bought, stored: {IsStored("payitem_total_bought_count")}"));
        ZolmDataResponse.AddCallback<ProtoBackpackDataRes>(_ => heard.Add("run"));
        // Stalled before the purchase, so that the purchase's own save is the one held up.
        Device.IsStalled = true;
        PayBuyButtonCtrl.DoBuyItem(PayItemConf.PayCoin1);
        game.Step(6);

        // This one changes nothing, and falls due in the very frame that finds the disk done, while the first is overdue.
        BackpackDataService.SendProtoBackpackDataReq();
        game.Step(11);
        Assert.Empty(heard);

        Device.IsStalled = false;
        game.Advance(.1);
        Assert.Equal(["bought, stored: True", "run"], heard);
    }

    [Fact]
    public void A_save_that_fails_is_told_and_holds_no_reply_up()
    {
        game.Log.AllowErrors("could not be saved");
        // Saves already under way must finish before the path is blocked, or they would fail too.
        game.World.WaitForSaves();
        // A folder under the name of the temporary file makes writing that file fail.
        Directory.CreateDirectory(Path.Combine(game.Folder, Preferences.FileName + ".new"));
        PayBuyButtonCtrl.DoBuyItem(PayItemConf.PayCoin1);
        game.Advance(.25).WaitFor<UIDeviceNotice>();
        // The purchase still counts in memory although it was not stored.
        Assert.Equal(1, PlayerDataService.GetBoughtCountTotal(PayItemConf.PayCoin1));
    }

    [Theory]
    [InlineData("ButtonMenuHome", "pveButton", ItemConf.Hp)]
    [InlineData("ButtonDiamondShop", "DiamondFreeCtrl/ButtonBuy", ItemConf.Money)]
    public void Tapping_again_while_the_answer_is_held_up_does_nothing(string page, string button, int currency)
    {
        long Stored() => MockDb.getPlayerItem(ItemCategoryConf.Item, currency)!.count;

        var before = Stored();
        game.SkipGuide().Tap(page).Advance(1);
        Device.IsStalled = true;
        game.Tap(button);
        var afterOne = Stored();
        game.Advance(1.5).Tap(button).Advance(1.5).Tap(button);

        // Proves that the first tap reached the button; without it a missed button would also pass
        // the next check.
        Assert.NotEqual(before, afterOne);
        Assert.Equal(afterOne, Stored());
    }

    bool IsStored(string words) => File.ReadAllText(Path.Combine(game.Folder, Preferences.FileName)).Contains(words);

    /// <summary>While its disk stalls it counts as a device with a window, on which no frame waits for a worker.</summary>
    sealed class SlowDevice(string folder) : Platform(folder)
    {
        /// <summary>
        /// Volatile, because the test sets it on one thread while a save may be polling it on
        /// another.
        /// </summary>
        public volatile bool IsStalled;

        public override bool IsHeadless => !IsStalled;

        protected internal override void Store(string file, byte[] bytes, bool isSecret)
        {
            // The limit ends a forgotten stall; after 30 seconds the file is stored all the same.
            SpinWait.SpinUntil(() => !IsStalled, TimeSpan.FromSeconds(30));
            base.Store(file, bytes, isSecret);
        }
    }
}
