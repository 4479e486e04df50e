/*
 * Breaks the link of a running game in different ways and checks how it is restored. A loss shows
 * the network hint and starts a login with the stored token, and only if that fails is the login
 * server called. Attempts and Losses count log lines, Logins counts finished logins, and all three
 * run on from the launch, so expected numbers include the earlier rounds of a test. Await passes
 * no game time, so pauses and time-outs end only through Skip.
 */
using static Pip.Tests.TestRemoteServer;

namespace Pip.Tests;

public sealed class ReconnectTests : RemoteGameTest
{
    int Attempts => LogLines("StartLoginFlow reconnect True");

    int Losses => LogLines("fireNetEvent: --> DisConnected");

    [Fact]
    public void After_ten_silent_seconds_every_frame_pings_until_anything_comes_in()
    {
        LaunchToHome();
        // The arrival of a message restarts the count of silent seconds, so the 9.9 below start
        // from a known moment.
        AwaitReceived();
        Skip(9.9);
        AwaitSent();
        Assert.Equal(0, Count<PingReq>());

        Skip(.2);
        Game.Step(4);
        // The frame that passes 10 seconds and the four after it send five pings. Await would step
        // more frames, each with a ping of its own, so this only watches the server.
        Assert.True(System.Threading.SpinWait.SpinUntil(() => Count<PingReq>() == 5, Patience));

        AwaitReceived();
        AwaitSent();
        // Frames run while waiting may have pinged as well, so the count is taken anew before the
        // next silence.
        var pings = Count<PingReq>();
        Skip(9.9);
        AwaitSent();
        Assert.Equal(pings, Count<PingReq>());
        Assert.False(Game.Log.Contains(nameof(PingReq)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_link_that_is_cut_or_closed_is_restored_with_the_token(bool isCut)
    {
        LaunchToHome();
        var restorations = 0;
        EventManager.AddListener(ZolmEvent.PlayerDataReadyForReconnectToServer, _ => restorations++);

        if (isCut) Server.Cut();
        else Server.HangUp();
        Await(() => ShowsNetworkHint);
        Await(() => Logins == 2);

        if (isCut) Game.Log.ExpectError("Websocket error");
        else Assert.True(Game.Log.Contains("Closed: StatusCode: 1001, Reason: Back soon"));
        Assert.Equal((1, 1, 1), (Losses, restorations, LogLines("fireNetEvent: --> ReConnected")));
        // No further call to the login server: the stored token was enough.
        Assert.Equal([AuthPath, EnterAreaPath], CalledPaths);
        Assert.False(ShowsNetworkHint);
    }

    [Fact]
    public void A_frozen_server_counts_as_lost_and_whoever_asks_for_a_run_meanwhile_is_told()
    {
        Launch();
        // Set before the first frame, so that the link is opened with it. These pings belong to
        // the socket and run in real time, which keeps the wait for the loss short.
        WebSocketClient.Instance.SecondsBetweenPings = .5f;
        AwaitHome();
        AwaitSent();
        (Server.NextBreak, Server.IsGameServerDown) = (LinkBreak.Freeze, true);
        SocketManager.SendReq(new Pong());
        Await(() => ShowsNetworkHint);
        Game.Log.AllowErrors("Websocket error");

        Game.CloseWindowsAtHome().Tap("pveButton").Step();
        Assert.Contains(NoLinkText, Game.Texts());
        Server.IsGameServerDown = false;
        Skip(21);
        Await(() => Logins == 2);
        // The refused run was not queued either, or it would have reached the server after the
        // login.
        Assert.Equal(0, Count<ProtoBackpackStartNewBattleReq>());
    }

    [Fact]
    public void A_setting_that_was_changed_without_a_link_is_sent_again_after_the_login()
    {
        LaunchToHome();
        // The next login reports the music as still on, so the test shows that the player's later
        // choice wins over the server's older value.
        Server.Rules = request => request is not PlayerEnterGameReq ? null :
        [
            new PlayerEnterGameResp
            {
                PlayerInfo = new(),
                SettingData = new() { Record = { new ProtoPlayerSettingRecord { Key = PlayerClientSetting.Music.Key, Value = "1" } } },
            },
        ];
        Server.HangUp();
        Await(() => ShowsNetworkHint);
        PlayerClientSetting.Music.Set(false);
        Await(() => Logins == 2);
        AwaitSent();

        Assert.False(PlayerClientSetting.IsMusicOn());
        Assert.Equal((PlayerClientSetting.Music.Key, "0"), Server.Received.OfType<ProtoSetPlayerSettingDataRecordReq>()
            .Select(sent => (sent.Key, sent.Value)).Last(sent => sent.Key == PlayerClientSetting.Music.Key));
    }

    [Fact]
    public void A_server_that_stays_away_is_tried_three_times_and_then_the_player_is_asked()
    {
        LaunchToHome();
        FailOnceAndReturn();
        Server.IsGameServerDown = true;
        Server.HangUp();

        // FailOnceAndReturn leaves two losses and two attempts behind, and the hang-up adds a
        // third loss. The failures here are thus losses 4 to 6 and attempts 3 to 5. Each 20.1
        // seconds run out one attempt and start the next, until the third brings the dialog.
        for (var attempt = 1; attempt <= 3; attempt++)
        {
            Await(() => Losses == 3 + attempt);
            Skip(19.9);
            Assert.Equal(2 + attempt, Attempts);
            Assert.Equal(attempt == 1 ? 4 : 6, Server.Calls.Count); // the token, then the login server, then the new token
            Skip(.2);
        }

        Assert.Equal("无法自动重新连接到服务器，请手动重试！", AwaitDialog());
        Assert.True(ShowsNetworkHint);
        Game.Log.ExpectError("Websocket error");

        Server.IsGameServerDown = false;
        Game.Advance(1).Tap("UIManuallyReLoginCtrl/ButtonLogin");
        AwaitHome();
        Assert.False(ShowsNetworkHint);

        // A login makes up for the failures before it.
        void FailOnceAndReturn()
        {
            Server.IsGameServerDown = true;
            Server.HangUp();
            Await(() => Losses == 2);
            Server.IsGameServerDown = false;
            Skip(20.1);
            Await(() => Logins == 2);
            // Lets the link last, so that it doesn't count as a brief one, after which the next
            // attempt would have to wait.
            Skip(10);
        }
    }

    [Fact]
    public void The_dialog_and_the_start_screen_cover_a_window_that_was_open()
    {
        LaunchToHome();
        Game.Tap("UIGameHome/ButtonSetting").WaitFor<UIGameSetting>();
        Server.RefusesToken = true;
        Server.HangUp();
        AwaitDialog();

        // A task that never completes keeps the new login pending, and with it the start screen in
        // place.
        Server.Delay = new TaskCompletionSource().Task;
        Game.Advance(1).Tap("UIManuallyReLoginCtrl/ButtonLogin").Advance(1);

        Assert.False(Game.CanTap("UIGameSetting/ButtonClose"));
    }

    [Fact]
    public void A_server_that_hangs_up_after_each_login_is_called_at_growing_pauses_until_the_player_is_asked()
    {
        LaunchToHome();
        Server.HangUp();
        Await(() => Logins == 2);
        Server.HangsUpAfterLogin = true;
        Skip(10);
        Server.HangUp();

        // A steady link makes up for the brief ones before it, and the first after it is still restored at once.
        Await(() => Losses == 4);
        // At the fourth loss there have been three attempts and four logins, the launch included.
        // From here each round waits 1, 2, 3 and then 4 seconds, makes one attempt, logs in and
        // loses the link again. The loss after the last round opens the dialog.
        for (var pause = 1; pause <= 4; pause++)
        {
            // A frame without time lets the game take in the loss, so that the pause begins before
            // its seconds are counted.
            Skip(0);
            Skip(pause - .1);
            Assert.Equal((2 + pause, 3 + pause), (Attempts, Logins));
            Skip(.2);
            Await(() => Losses == 4 + pause);
        }
        AwaitDialog();
    }

    [Fact]
    public void A_login_that_arrives_as_its_attempt_ends_does_not_end_the_next_one()
    {
        LaunchToHome();
        var heardAt = WebSocketClient.Instance.lastReceiveServerMessageTime;
        // The clock stands still during Await, so without this second the new receive time would
        // not be later than heardAt.
        Skip(1);
        Server.Send(new PlayerEnterGameResp { PlayerInfo = new() { Name = "Too late" } });
        Await(() => WebSocketClient.Instance.lastReceiveServerMessageTime > heardAt);

        // As the time-out does, between the frame that reads a message and the one that dispatches it.
        GameLoginManager.Instance.StartLoginFlow(reconnect: true);
        Await(() => Logins == 2);

        // Had the late answer counted for the new attempt, the player would bear its name. A third
        // AuthenticateReq would mean that another attempt was needed.
        Assert.Equal((PlayerName, 2), (Role.MyRole.name, Count<AuthenticateReq>()));
    }

    [Fact]
    public void A_hang_up_does_not_overtake_the_messages_before_it()
    {
        LaunchToHome();
        List<string> heard = [];
        ZolmDataResponse.AddCallback<Pong>(_ => heard.Add("message"));
        EventManager.AddListener(ZolmEvent.EventNetworkDisconnectToServer, _ => heard.Add("loss"));

        Server.Send(new Pong()).ContinueWith(_ => Server.HangUp());
        System.Threading.Thread.Sleep(200); // so that both arrive before the same frame
        Await(() => heard.Count == 2);

        // Within a frame, connection events are dispatched before messages, so this order shows
        // that the loss is held back until the message is through.
        Assert.Equal(["message", "loss"], heard);
    }
}
