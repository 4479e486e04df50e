/*
 * Follows the login from the program's start to the home screen or to the dialog that offers a new
 * attempt. The game calls AuthPath and then EnterAreaPath on the login server, and with the token
 * from there it authenticates at the game server. The tests steer this through the server's
 * Replies, Delay and RefusesToken, which have to be set before the step they affect. They judge it
 * by the calls, the reported progress, the cached secrets and the log.
 */
using static Pip.Tests.TestRemoteServer;

namespace Pip.Tests;

public sealed class LoginTests : RemoteGameTest
{
    [Fact]
    public void A_first_start_goes_through_both_servers_to_the_home_screen()
    {
        LaunchToHome();

        Assert.Equal([AuthPath, EnterAreaPath], CalledPaths);
        Assert.StartsWith($$"""{"channel":"default","accountName":"{{DeviceId}}","deviceInfo":"deviceModel:""", Server.Calls.First().Body);
        Assert.Equal($$"""{"accountId":"{{AccountId}}","accessToken":"{{Token}}","serverAreaId":12}""", Server.Calls.Last().Body);
        Assert.Equal([nameof(AuthenticateReq), nameof(PlayerEnterGameReq)], Server.Received.Take(2).Select(sent => sent.GetType().Name));
        Assert.Equal([.5, .9, 1], Progress);
        Assert.Equal((PlayerName, PlayerCoins), (Role.MyRole.name, ItemDataService.Instance.GetItemCount(ItemConf.Coin)));
        Assert.Equal([AccountId, Token, LoginKey, Server.GameAddress], LoginCache);

        // Goes past the 20 second limit for a login, to show that the timer of a finished login no
        // longer opens the dialog.
        Skip(21);
        Assert.False(Game.Step(10).IsShown<UIManuallyReLoginCtrl>());
    }

    [Fact]
    public void A_login_server_that_others_could_listen_to_hears_nothing()
    {
        Launch();
        // Launch has run no frame yet, so this address replaces the test server's before the game
        // uses it.
        AppSetting.Instance!.manuallyLoginServerUrl = "http://login.invalid";
        Assert.Equal(NoLinkText, AwaitDialog());
        Game.Log.ExpectError("neither https nor on this machine");
    }

    [Fact]
    public void A_second_start_needs_no_login_server_and_no_file_but_the_secret_store_holds_a_secret()
    {
        LaunchToHome();
        Game.Restart(TimeSpan.FromHours(1));
        AwaitHome();

        // The list still holds just the first start's calls, so the second start took its token
        // and server address from the cache.
        Assert.Equal([AuthPath, EnterAreaPath], CalledPaths);
        Assert.Equal(2, Count<AuthenticateReq>());

        Game.World.Dispose();
        var files = Directory.GetFiles(Game.Folder, "*", SearchOption.AllDirectories).ToDictionary(file => file, File.ReadAllText);
        // Proves that the logs of both starts are among the files searched; without it, the checks
        // for secrets could pass on files that hold no log.
        Assert.Equal(2, files.Values.Count(text => text.Contains("network C=>S , req: AuthenticateReq")));
        Game.World.WaitForSaves();
        Assert.Equal([SecretStore.FileName], FilesWith(Token));
        Assert.Equal([SecretStore.FileName], FilesWith(LoginKey));
        Assert.Empty(FilesWith(DeviceId));

        string[] FilesWith(string secret) =>
            [.. files.Where(file => file.Value.Contains(secret)).Select(file => Path.GetFileName(file.Key))];
    }

    [Fact]
    public void A_refused_token_is_forgotten_and_the_dialogs_button_logs_in_anew()
    {
        LaunchToHome();
        Server.RefusesToken = true;
        Game.Restart();

        Assert.Equal("认证失败，请重新登录！", AwaitDialog());
        // With the cache emptied, the new login can't reuse the refused token and has to go
        // through both paths again.
        Assert.All(LoginCache, Assert.Null);

        Server.RefusesToken = false;
        Game.Advance(1).Tap("UIManuallyReLoginCtrl/ButtonLogin");
        AwaitHome();
        Assert.Equal([AuthPath, EnterAreaPath, AuthPath, EnterAreaPath], CalledPaths);
        Assert.False(Game.IsShown<UIManuallyReLoginCtrl>());
    }

    /// <summary>
    /// A null reply makes the server answer with HTTP 500. The rows for AuthPath fail before a
    /// token is there, those for EnterAreaPath after it, and no row may leave anything in the
    /// cache.
    /// </summary>
    [Theory]
    [InlineData(AuthPath, null, "Login failed: no valid response")]
    [InlineData(AuthPath, """{"code": 3}""", "Login failed: code: 3")]
    [InlineData(AuthPath, """{"code": 0, "data": {"openServerList": []}}""", "Login failed: no open server")]
    [InlineData(EnterAreaPath, null, "Login failed: no valid enter area response")]
    [InlineData(EnterAreaPath, """{"code": 5, "data": null}""", "Login failed: code 5")]
    [InlineData(EnterAreaPath, """{"code": 0}""", "not host:port")]
    [InlineData(EnterAreaPath, """{"code": 0, "data": {"serverAddress": "127.0.0.1:high"}}""", "not host:port")]
    public void A_login_server_that_fails_or_refuses_leads_to_the_dialog(string path, string? reply, string logged)
    {
        Server.Replies[path] = reply;
        Launch();

        Assert.Equal(NoLinkText, AwaitDialog());
        Game.Log.ExpectError(logged);
        if (reply == null) Game.Log.ExpectError($"{path}, error: => HTTP 500");
        Assert.All(LoginCache, Assert.Null);
        // The debug log is on in these tests, so this covers the most detailed lines too.
        Assert.False(Game.Log.Contains(Token) || Game.Log.Contains(DeviceId));
    }

    [Fact]
    public void The_dialog_gives_its_reason_in_the_players_language()
    {
        (SystemLanguage, Server.RefusesToken) = ("English", true);
        // Launch builds the platform from SystemLanguage, so the language must be set before it.
        Launch();

        Assert.Equal("The server did not accept your login. Please log in again!", AwaitDialog());
    }

    [Fact]
    public void A_reply_that_is_no_json_is_not_quoted_and_the_timer_ends_the_attempt()
    {
        // The token stands where the parser stumbles, the very text that a parser's error message
        // tends to quote.
        Server.Replies[AuthPath] = $$"""{"code": t{{Token}}}""";
        Launch();
        Await(() => Game.Log.Contains("the reply is no ZolmAuthResp"));
        Game.Log.ExpectError("the reply is no ZolmAuthResp");

        // Unlike a refusal, this reply opens no dialog by itself. After 19.9 seconds there is
        // none, and after 20.1 the timer has opened it.
        Skip(19.9);
        Assert.False(Game.Log.Contains(nameof(UIManuallyReLoginCtrl)));
        Skip(.2);
        Assert.Equal("登录超时，请重新登录！", AwaitDialog());
        Assert.False(Game.Log.Contains(Token));
    }

    [Fact]
    public void A_reply_that_comes_after_the_time_out_logs_nobody_in_behind_the_dialog()
    {
        // Holds the reply back until the test releases it, so that it arrives after the time-out
        // for certain.
        var answer = new TaskCompletionSource();
        Server.Delay = answer.Task;
        Launch();
        Await(() => CalledPaths is [AuthPath]);
        Skip(21);
        AwaitDialog();

        answer.SetResult();
        // Only when the late reply has been logged do the checks below mean anything; before that
        // they would pass trivially.
        Await(() => Game.Log.Contains($"{AuthPath} => res"));

        Assert.All(LoginCache, Assert.Null);
        Assert.False(Game.Log.Contains(EnterAreaPath));
    }

    [Fact]
    public void A_login_server_with_an_untrusted_certificate_is_told_nothing()
    {
        Launch(trustsServer: false);

        Assert.Equal(NoLinkText, AwaitDialog());
        // The connection fails before a request is sent, so the server has noted no call.
        Assert.Empty(Server.Calls);
        Game.Log.ExpectError("certificate");
        Game.Log.ExpectError("Login failed: no valid response");
    }

    [Fact]
    public void Local_play_logs_in_without_the_network_and_never_pings()
    {
        using var game = HeadlessGame.AtHome(_ =>
        {
            // The address of a working server is given on purpose: a stray call would show up in
            // Server.Calls.
            AppSetting.Instance!.manuallyLoginServerUrl = Server.LoginUrl.AbsoluteUri;
            EventManager.AddListener(ZolmEvent.RoleLoginProgress, data => Progress.Add((double)data.Param1!));
        });
        // Long enough for both the ping after 10 silent seconds and the login's 20 second limit.
        game.Advance(21);

        Assert.Equal([.9, 1], Progress);
        Assert.Empty(Server.Calls);
        Assert.False(game.Log.Contains(nameof(PingReq)) || game.IsShown<UIManuallyReLoginCtrl>());
    }
}
