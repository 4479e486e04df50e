/*
 * Checks how the local server's three documents are stored, read back and replaced when damaged.
 * Each lies in Preferences under its own key, with a copy under ".good", and a damaged text is
 * moved to ".damaged". Most tests change these texts, or the file that holds them, and then call
 * Restart, which makes the server read them again. The results show whether the progress was kept
 * and whether price, goods and purchase count still agree.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class MockDbTests : LocalServerTest
{
    /// <summary>
    /// Has a field the documents don't know, nulls where a list and a setting belong, and lacks
    /// most of the other fields.
    /// </summary>
    const string OfAnotherBuild = """{"level":7,"pet":"owl","OpenedFunctions":null,"PlayerSettingDataDict":{"a":null}}""";

    [Fact]
    public void The_documents_keep_their_stored_form()
    {
        // Compares the whole text, so renaming, reordering or adding a field fails here; saves
        // that already exist depend on these names.
        Assert.Equal(
            OneLine("""
                {"id":111111,"account":111111,"name":"Orvane","idAlias":"Player666","level":1,"exp":0,"head":"1001",
                "PlayerSettingDataDict":{},"PlayerDailyVariableDataDict":{},"PlayerVariableDataDict":{},"UnlockBackpackItems":[],
                "NextSupplyBackpackItems":[],"PlayerDailyRecordTime":0,"FirstPayDone":false,"InitBagWeapons":[],"BattleTimeSpeedUp":false,
                "GuideItemStateDict":{},"AbleToUseInitItems":[],"TrainBattleAttrsLevelDict":{},"TrainBattleAttrGroupUnlockLevelDict":{},
                "AttrCardOwnDict":{},"AttrCardsUsingSlotDict":{},"BuyCardCounter":0,"CardSlotUnLockCount":0,
                "HasClaimFreeDiamondsForCardFunction":false,"OpenedFunctions":[],"EnableBattlePass":false,"BattlePassBasicClaimedList":[],
                "BattlePassSuperClaimedList":[],"EnableNoAds":false,"EnableNoForcedAds":false,"totalWatchAdvCount":0,"lastWatchAdvTimeMs":0,
                "signInFirstDateTimeMs":0,"alreadySignInDaySeqIds":[],"autoOperSignInDays":[],"totalExtraUnlockEquipBackpackItems":0,
                "BackpackItemUpgradeLevelDict":{}}
                """),
            Preferences.GetString("PlayersBean"));

        // Checks just the beginning: the first record, a new player's 200 coins, shows the form of
        // them all.
        Assert.StartsWith(
            OneLine("""
                {"ItemsDict":{"1":{"id":1,"itemId":1,"itemCategory":101,"itemLevel":1,"count":200,"extraData":null,"starLevel":0,
                "normalLevel":0,"tempChangeVo":200},"2":{
                """),
            Preferences.GetString("PlayerItemsDb"));

        // No request has prepared a run yet, hence the zeros and nulls. The two calls add a stage
        // and an item so that the nested forms appear in the text as well.
        var run = MockDb.getPlayerBackpackData();
        run.onPlayerPassStage(12, 7);
        MockBackpackService.syncPlayerBackpackItems(run, new() { Item = { new ProtoBackpackItem { ObjectId = 3, ItemId = 101 } } });
        Assert.Equal(
            OneLine("""
                {"heroObjectId":0,"heroConfId":0,"finishTrainingMode":0,"continueWins":0,"extraAddHealth":0,"extraAddStamina":0,
                "extraOwnUniqueItemCount":0,"battleId":null,"battleMode":null,"coin":0,"health":0,"stamina":0,"round":0,"tries":0,"wins":0,
                "shopEnterFlag":0,"objectIdIndex":0,"items":{"items":{"3":{"objectId":3,"itemId":101,"inBag":false,"spaceIndex":0,
                "rotation":0,"qianRuToObjectId":null,"gotRound":0,"composeLocked":false,"qianRuToKongIndex":0,"takeUpGeZis":null,
                "triggerObjectId":0}}},"pveUsingStageCode":null,"pveMaxStageCode":null,"pveMaxStagePassed":0,"pveBossDirectly":0,
                "pveCurrentStageMaxRound":0,"forgeCount":0,"forgeAdvCount":0,"tempRewardCaps":0,"SelectedTalentsDict":{},
                "StageBeansDict":{"12":{"stageCode":12,"passedFlag":1,"passedMinRound":7,"claimedRewardPass":0,"claimedRewardBigWin":0,
                "claimedRewardPassPerfect":0}},"hasDoNewUserGuideForge":false}
                """),
            Preferences.GetString("PlayerBackpackBean"));
    }

    [Theory]
    [InlineData(OfAnotherBuild)]
    [InlineData("")]
    [InlineData("{")]
    public void A_document_of_another_build_is_read_as_far_as_it_goes(string goodCopy)
    {
        Preferences.SetString("PlayersBean", OfAnotherBuild);
        // The document itself can be read, so it must not matter whether its good copy is the
        // same, empty or broken.
        Preferences.SetString("PlayersBean.good", goodCopy);
        Restart();

        // The level comes from the stored text and the missing name from the defaults.
        Assert.Equal((7, "Orvane"), (Player.level, Player.name));
        // The list of opened functions was stored as null, and asking it must still work.
        Assert.False(Player.HasFunctionOpened("f_card"));
        Assert.IsType<PlayerEnterGameResp>(Heard[0]);
    }

    [Theory]
    [InlineData("PlayersBean", """{"id":111111,"acc""", "LineNumber: 0")]
    [InlineData("PlayerItemsDb", """{"ItemsDict":{"one":{}}}""", "$.ItemsDict.one")]
    [InlineData("PlayerBackpackBean", "null", "no sense")]
    [InlineData("PlayerBackpackBean", """{"pveMaxStageCode":"1x"}""", "no sense")]
    [InlineData("PlayersBean", """{"level":0}""", "no sense")]
    [InlineData("PlayerItemsDb", "", "JSON token")]
    [InlineData("PlayerItemsDb", """{"ItemsDicu":{}}""", "'ItemsDicu'")]
    public void A_damaged_document_is_set_aside_and_its_good_copy_takes_over(string key, string damage, string fault)
    {
        // Both changes come before the damage, so the good copy must be as recent as the document
        // to bring back level 7 and the 55 stamina.
        MockDb.ChangePlayer(player => player.level = 7);
        var run = Ask<ProtoBackpackStartNewBattleRes>(new ProtoBackpackStartNewBattleReq { BattleMode = 3, PveStageCode = "2" });
        var good = Preferences.GetString(key);
        Preferences.SetString(key, damage);
        Restart();

        Assert.Equal((7, 55), (Player.level, Owned(ItemConf.Hp)));
        Assert.Equal(run.BackpackData, Ask<ProtoBackpackDataRes>(new ProtoBackpackDataReq()).BackpackData);
        // The good text is back under its own key, and the damaged one is kept word for word
        // beside it.
        Assert.Equal((good, damage), (Preferences.GetString(key), Preferences.GetString(key + ".damaged")));
        Assert.True(Game.Log.Contains(fault));
        Game.Log.ExpectError($"{key} is damaged");
    }

    [Fact]
    public void A_player_lost_with_the_good_copy_starts_anew_without_a_second_helping_of_items()
    {
        MockDb.ChangePlayer(player => player.level = 7);
        Lose("PlayersBean");
        // The level falls back to 1, but the items were not lost, so 200 coins and not 400 show
        // that no second set was given.
        Assert.Equal((1, 200), (Player.level, Owned(ItemConf.Coin)));
    }

    [Fact]
    public void A_warehouse_lost_with_the_good_copy_is_stocked_anew_and_the_stage_progress_stays()
    {
        Send(new ProtoBackpackStartNewBattleReq { BattleMode = 3, PveStageCode = "4" });
        Lose("PlayerItemsDb");
        Give(ItemConf.AdvPoint, 1); // Takes the id that the hero had.

        // The stored run still names the hero's old id, which now belongs to the advert points.
        // The request has to notice this and point the run to a new record of the hero.
        var run = Ask<ProtoBackpackDataRes>(new ProtoBackpackDataReq()).BackpackData;
        Assert.Equal(("4", 60), (run.PveMaxStageCode, Owned(ItemConf.Hp)));
        Assert.Equal(FirstHero, ItemDataService.Instance.GetItem(run.HeroObjectId)!.ItemId);
    }

    [Fact]
    public void A_file_cut_short_after_a_purchase_loses_price_goods_and_count_together()
    {
        // Waiting before and after the purchase puts the two states into separate saves, so the
        // one before it is there to fall back on.
        Game.World.WaitForSaves();
        Send(new ProtoBuyShopPayItemReq { Id = PayItemConf.PayCoin1 });
        Game.World.WaitForSaves();
        var file = Path.Combine(Game.Folder, Preferences.FileName);
        // The first 500 bytes are not a complete file, so the newest save can't be read.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..500]);
        Game.Log.AllowErrors(Preferences.FileName);
        Restart();

        // Everything is as it was before the purchase; coins without the price paid, or a count
        // without coins, would mean mixed saves.
        Assert.Equal((200, 50), (Owned(ItemConf.Coin), Owned(ItemConf.Money)));
        Assert.False(MockPlayerDataService.HasBoughtPayItem(PayItemConf.PayCoin1));
    }

    [Theory]
    [InlineData("PlayersBean")]
    [InlineData("PlayerItemsDb")]
    public void A_purchase_stays_whole_though_both_files_are_damaged_and_one_of_its_documents(string key)
    {
        Game.World.WaitForSaves();
        Send(new ProtoBuyShopPayItemReq { Id = PayItemConf.PayCoin1 });
        Game.World.WaitForSaves();
        var bought = (Owned(ItemConf.Coin), Owned(ItemConf.Money));
        var file = Path.Combine(Game.Folder, Preferences.FileName);
        // Spoils the document but not the file around it. The quote after the key keeps the copy
        // under ".good" out of the replacement.
        File.WriteAllText(file, File.ReadAllText(file).Replace($"\"{key}\": \"{{", $"\"{key}\": \"["));
        // The extra brace makes the previous file unreadable, so falling back on it can't help.
        File.AppendAllText(SafeFile.PreviousOf(file), "}");
        Game.Log.AllowErrors("damaged");
        Restart();

        // The good copy has to include the purchase; an older one would disagree with the other
        // document about goods, price or count.
        Assert.Equal(bought, (Owned(ItemConf.Coin), Owned(ItemConf.Money)));
        Assert.True(MockPlayerDataService.HasBoughtPayItem(PayItemConf.PayCoin1));
    }

    [Fact]
    public void A_grant_before_the_login_overwrites_no_stored_record()
    {
        Restart(logIn: false);
        // The grant needs a record id before the login has run. Taking 1 again would overwrite the
        // coins, which are stored under that id.
        Give(ItemConf.AdvPoint, 3);
        LogIn();
        Assert.Equal((200, 3), (Owned(ItemConf.Coin), Owned(ItemConf.AdvPoint)));
    }

    [Fact]
    public void Erased_documents_stay_erased_whatever_is_saved_afterwards()
    {
        MockDb.EraseAndStopSaving();
        // Both this request and the change below would normally be stored; after the erasure
        // neither may bring a document back.
        Send(new ProtoBackpackStartNewBattleReq { BattleMode = 3, PveStageCode = "2" });
        MockDb.ChangePlayer(player => player.level = 7);
        Restart();

        // Level, stamina and highest stage are those of a new player.
        Assert.Equal((1, 60, null), (Player.level, Owned(ItemConf.Hp), MockDb.getPlayerBackpackData().pveMaxStageCode));
    }

    /// <summary>
    /// Damages a document together with its good copy, so the server has to start it anew on the
    /// restart. It also checks that the error is logged and that the notice names the key under
    /// which the damaged text was kept.
    /// </summary>
    void Lose(string key)
    {
        Preferences.SetString(key, "{");
        Preferences.SetString(key + ".good", "{");
        Restart();
        Game.Log.ExpectError($"{key} is damaged");
        Assert.Contains($"{key}.damaged", Game.World.Platform.TakeNotice()?.Detail);
    }

    /// <summary>
    /// Joins the wrapped lines without adding a space, so an expected text may be wrapped just
    /// where the stored one has none.
    /// </summary>
    static string OneLine(string text) => text.ReplaceLineEndings("");
}
