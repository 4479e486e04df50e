/*
 * Checks how the local server answers requests: the messages of a first login, the delay of a
 * reply, requests without an answer, refusals and stored settings. The game has already logged in
 * when a test begins, so Heard starts with the login messages; Send returns what a request brings,
 * and Ask expects one reply of a given type.
 */
namespace Pip.Tests;

public sealed class ServerMockerTests : LocalServerTest
{
    [Fact]
    public void A_new_player_gets_a_profile_and_then_a_warehouse_with_the_starting_items()
    {
        Assert.Equal([typeof(PlayerEnterGameResp), typeof(ProtoPlayerWarehouseRes)], Heard.Select(message => message.GetType()));
        var expected = new ProtoPlayerInfo
        {
            Account = 111111,
            PlayerId = 111111,
            Name = "Orvane",
            IdAlias = "Player666",
            Level = 1,
            Head = "1001",
            HeadKuang = "21",
            ChenHaoItemId = "61",
        };
        Assert.Equal(expected, ((PlayerEnterGameResp)Heard[0]).PlayerInfo);
        Assert.Equal((200, 50, 60), (Owned(ItemConf.Coin), Owned(ItemConf.Money), Owned(ItemConf.Hp)));

        // Copied, because Heard is cleared and refilled as messages come. Logging in again must
        // bring equal messages, so the starting items are not given twice.
        var login = Heard.ToList();
        Assert.Equal(login, Send(new PlayerEnterGameReq()));
        Assert.Equal([login[1]], Send(new ProtoPlayerWarehouseReq()));
    }

    [Fact]
    public void A_reply_takes_a_fifth_of_a_second_of_game_time()
    {
        Heard.Clear();
        SocketManager.SendReq(new ProtoPlayerWarehouseReq());
        // 0.15 s pass, then a whole second at scale 0 adds nothing. The last 0.1 s makes 0.25 s,
        // which is past the 0.2 s a reply takes.
        Game.Advance(0.15);
        Time.Scale = 0;
        Game.Advance(1);
        Assert.Empty(Heard);

        Time.Scale = 1;
        Game.Advance(0.1);
        Assert.Single(Heard);
    }

    [Fact]
    public void What_the_server_does_not_handle_is_logged_and_not_answered()
    {
        // An unhandled request gets neither a reply nor an error message; only the log shows that
        // it came.
        Assert.Empty(Send(new PingReq()));
        Assert.Empty(Send(new ProtoBackpackShopBuyItemReq()));
        Assert.Empty(Send(new ProtoGetAllActivitiesReq()));
        Assert.True(Game.Log.Contains("Mock process req: PingReq"));
    }

    [Fact]
    public void A_refusal_carries_the_text_of_its_code()
    {
        // The text is looked up under error_code_ followed by the code, so the key has to match
        // the 10285 expected below.
        LanguageTextManager.Instance.UpdateDynamicLanguageKeyValue("error_code_10285", "Not open yet");
        var error = Ask<ProtoServerErrorNotifyRes>(new ProtoBackpackStartNewBattleReq { BattleMode = 4 });
        Assert.Equal(new ProtoServerErrorNotifyRes { Code = 10285, Msg = "Not open yet" }, error);
    }

    [Fact]
    public void A_setting_is_stored_without_a_reply_and_comes_back_with_the_next_login()
    {
        Assert.Empty(Send(new ProtoSetPlayerSettingDataRecordReq { Key = "MusicEnable", Value = "0" }));
        // The restart logs in afresh, so Heard[0] is now the new login reply, built from what was
        // saved.
        Restart();
        var setting = Assert.Single(((PlayerEnterGameResp)Heard[0]).SettingData.Record);
        Assert.Equal(("MusicEnable", "0"), (setting.Key, setting.Value));
    }
}
