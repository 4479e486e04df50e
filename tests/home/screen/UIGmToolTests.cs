using System.Text.Json.Nodes;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class UIGmToolTests : IDisposable
{
    readonly HeadlessGame game = HeadlessGame.AsDeveloper();

    static PlayersBean Player => MockDb.GetPlayersBean();

    static JsonObject StoredPlayer => JsonNode.Parse(Preferences.GetString(nameof(PlayersBean)))!.AsObject();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Without_the_developer_switch_it_is_gone_before_any_frame_shows_it()
    {
        AppSetting.Instance!.enableDevGmDebug = false;
        UIManager.OpenUIAsync<UIGmTool>();

        for (var frame = 0; frame < 10; frame++) Assert.False(game.Step().IsShown<UIGmTool>());
        Assert.False(UIManager.IsUIOpenOrLoading<UIGmTool>());
    }

    [Theory]
    [InlineData("ButtonAddDiamond", ItemConf.Money, 1000)]
    [InlineData("ButtonAddCoin", ItemConf.Coin, 10000)]
    [InlineData("ButtonAddSoulStone", ItemConf.SoulStone, 10000)]
    [InlineData("ButtonAddAdvPoint", ItemConf.AdvPoint, 5000)]
    public void Each_tap_adds_money_that_arrives_at_once_and_is_kept(string button, int currency, int amount)
    {
        var expected = ItemDataService.Instance.GetItemCount(currency) + 2 * amount;
        Open().Tap(button).Tap(button).Advance(.5);
        Assert.Equal(expected, ItemDataService.Instance.GetItemCount(currency));

        game.Restart().WaitUntilHome();
        Assert.Equal(expected, ItemDataService.Instance.GetItemCount(currency));
    }

    [Fact]
    public void A_set_stage_shows_on_the_home_screen_and_what_it_opens_is_announced_after_the_tool_has_closed()
    {
        Open().Type("InputFieldStageId", "3").Tap("ButtonSetStageId").Advance(1);
        Assert.Equal("3.蘑菇林", game.TextOf("TextStageName"));
        Assert.False(game.IsShown<UINewFunctionOpenHint>());

        game.Tap("UIGmTool/ButtonClose").WaitFor<UINewFunctionOpenHint>();
    }

    [Theory]
    [InlineData("InputFieldStageId", "", "ButtonSetStageId", "请输入关卡ID：1到100")]
    [InlineData("InputFieldStageId", "three", "ButtonSetStageId", "请输入关卡ID：1到100")]
    [InlineData("InputFieldStageId", "99", "ButtonSetStageId", "关卡 99 不存在！")]
    [InlineData("InputFieldCardCount", "5", "ButtonSetCardOwnCount", "请输入卡牌ID")]
    [InlineData("InputFieldCardId", "1", "ButtonSetCardOwnCount", "请输入卡牌数量")]
    [InlineData("InputFieldNextInitItem", "1.5", "ButtonSetNextInitItem", "请输入配置表中的物品的1级Id")]
    public void Wrong_input_gets_a_hint_and_changes_nothing(string input, string typed, string button, string hint)
    {
        Open();
        var before = StoredPlayer.ToJsonString();
        game.Type(input, typed).Tap(button).Step();

        Assert.Contains(hint, game.Texts("UISystemNotify"));
        Assert.Equal((before, "1.风车草地"), (StoredPlayer.ToJsonString(), game.TextOf("TextStageName")));
    }

    [Fact]
    public void Typed_cards_and_first_level_supplies_are_kept()
    {
        Open().Type("InputFieldCardId", "3").Type("InputFieldCardCount", "7").Tap("ButtonSetCardOwnCount");
        foreach (var item in new[] { "104", "105", "104" }) game.Type("InputFieldNextInitItem", item).Tap("ButtonSetNextInitItem");
        game.Restart().WaitUntilHome();

        Assert.Equal(7, Player.GetAttrCardOwnNum(BattleAttr.BattleAttrCriticalChanceRate));
        Assert.Equal([104], Player.NextSupplyBackpackItems);
    }

    [Fact]
    public void All_cards_and_all_items_in_use_can_be_unlocked()
    {
        var items = BackpackItemConfTable.Instance.List;
        items[^1].Disable = 1;
        Assert.Contains("已获得全部卡牌", Open().Tap("ButtonOpenAllCards").Step().Texts("UISystemNotify"));
        game.Tap("ButtonOpenAllGuideItems").Restart().WaitUntilHome();

        Assert.All(BattleAttrCardConfTable.Instance.List, card => Assert.Equal(10000, Player.AttrCardOwnDict[card.AttrId]));
        Assert.Equal(items.SkipLast(1).Select(item => item.Id), Player.UnlockBackpackItems);
    }

    [Theory]
    [InlineData("Train", "TrainBattleAttrsLevelDict TrainBattleAttrGroupUnlockLevelDict")]
    [InlineData("Card", "AttrCardOwnDict AttrCardsUsingSlotDict BuyCardCounter CardSlotUnLockCount HasClaimFreeDiamondsForCardFunction")]
    [InlineData("TongXingZheng", "EnableBattlePass BattlePassBasicClaimedList BattlePassSuperClaimedList")]
    [InlineData("OpenedFunc", "OpenedFunctions")]
    [InlineData("TuJian", "UnlockBackpackItems NextSupplyBackpackItems GuideItemStateDict")]
    [InlineData("Pay", "PlayerVariableDataDict")]
    [InlineData("Daily", "PlayerDailyVariableDataDict")]
    [InlineData("NewUserGuide", "PlayerSettingDataDict")]
    public void A_clear_button_wipes_its_part_of_the_stored_player_and_no_other(string part, string fields)
    {
        MockDb.ChangePlayer(PlayForAWhile);
        var before = StoredPlayer;
        Open().Tap($"ButtonClearData{part}");

        Assert.Equal(fields.Split(' '), StoredPlayer.Where(now => !JsonNode.DeepEquals(now.Value, before[now.Key])).Select(now => now.Key));
    }

    [Fact]
    public void A_bought_pass_stays_cleared_at_the_next_start()
    {
        MockDb.ChangePlayer(player => player.setPlayerVariable($"payitem_total_bought_count_{PayItemConf.BattlePass}", 1));
        Open().Tap("ButtonClearDataTongXingZheng").Restart().WaitUntilHome();

        Assert.False(Player.EnableBattlePass);
    }

    [Fact]
    public void Clearing_the_counters_leaves_the_training_as_it_is()
    {
        MockDb.ChangePlayer(PlayForAWhile);
        Open().Tap("ButtonClearDataPay").Restart().WaitUntilHome();

        Assert.Equal(2, Player.GetBattleAttrTrainLevel(BattleAttr.BattleAttrPowerFactor));
    }

    [Fact]
    public void After_clearing_all_the_next_start_is_a_new_players_whatever_was_played_in_between()
    {
        var diamonds = ItemDataService.Instance.GetDiamonds();
        PlayerClientSetting.SetHasShowTrainingToastHintMsg();
        LanguageSetting.SetLanguageLocale("en");
        Open().Tap("ButtonAddDiamond").Tap("ButtonOpenAllCards").Tap("ButtonClearDataAll").Step();
        Assert.Contains("存档已清除，请重启游戏", game.Texts("UISystemNotify"));

        game.Tap("ButtonAddDiamond").Tap("ButtonOpenAllCards").Type("InputFieldStageId", "4").Tap("ButtonSetStageId");
        game.Restart().WaitUntilHome();

        Assert.Equal((diamonds, "1.Windmill Meadow"), (ItemDataService.Instance.GetDiamonds(), game.TextOf("TextStageName")));
        Assert.Empty(Player.AttrCardOwnDict);
        Assert.False(PlayerClientSetting.HasShowTrainingToastHintMsg());
    }

    [Theory]
    [InlineData("99999", "5", "卡牌 99999 不存在！", 0)]
    [InlineData("3", "-5", "请输入卡牌数量", 0)]
    [InlineData("3", "5", "卡牌 3 现有 5 张", 1)]
    public void Only_a_known_card_with_a_possible_count_is_stored(string card, string count, string hint, int stored)
    {
        Open().Type("InputFieldCardId", card).Type("InputFieldCardCount", count).Tap("ButtonSetCardOwnCount").Step();
        Assert.Contains(hint, game.Texts("UISystemNotify"));
        Assert.Equal(stored, Player.AttrCardOwnDict.Count);
    }

    HeadlessGame Open()
    {
        game.Advance(.5).Tap("ButtonGmTool").WaitFor<UIGmTool>();
        return game;
    }

    static void PlayForAWhile(PlayersBean player)
    {
        player.SetBattleAttrTrainLevel(BattleAttr.BattleAttrPowerFactor, 2);
        player.SetTrainBattleAttrGroupUnlockLevel(1, 1);
        player.AddAttrCardOwnNum(BattleAttr.BattleAttrLuck, 1);
        player.SetAttrCardUseSlot(BattleAttr.BattleAttrLuck, 0);
        (player.BuyCardCounter, player.CardSlotUnLockCount, player.HasClaimFreeDiamondsForCardFunction) = (1, 1, true);
        player.EnableBattlePass = true;
        player.AddClaimedBattlePassBasicReward(1);
        player.AddClaimedBattlePassSuperReward(1);
        player.AddOpenedFunction("f_card");
        player.OnUnlockGuideItem(104);
        player.setPlayerVariable("bought", 1);
        player.setPlayerDailyVariable("bought", 1);
        player.setPlayerClientSetting("guide", "1");
    }
}
