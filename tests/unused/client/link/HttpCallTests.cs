using zolm.http;
using static Pip.Tests.TestRemoteServer;

namespace Pip.Tests;

/// <summary>The calls that the game's own login doesn't make.</summary>
public sealed class HttpCallTests : RemoteGameTest
{
    const string CallPath = "/call";

    public HttpCallTests() => LaunchServicesOnly();

    [Fact]
    public void The_other_logins_post_their_bodies_and_log_no_secret()
    {
        Server.Replies[CallPath] = $$$"""{"code": 0, "data": {"accessToken": "{{{Token}}}", "port": 9000}}""";
        List<ZolmLoginResponse?> replies = [];

        ZolmLoginHttpUtil.loginByDeviceId(UrlOf(CallPath), null, replies.Add);
        ZolmLoginHttpUtil.loginByPhone(UrlOf(CallPath), "phone-555", "code-246", "shop", replies.Add);
        ZolmLoginHttpUtil.autoLoginByToken(UrlOf(CallPath), "pip", Token, replies.Add);
        Await(() => replies.Count == 3);

        var bodies = Server.Calls.Select(call => call.Body).Order().ToList();
        Assert.Equal($$"""{"accountName":"pip","token":"{{Token}}","deviceNumber":"{{DeviceId}}"}""", bodies[0]);
        Assert.Matches($$"""^{"deviceId":"{{DeviceId}}","deviceInfo":"deviceModel:.*","channelId":null}$""", bodies[1]);
        Assert.Equal($$"""{"phoneNumber":"phone-555","code":"code-246","deviceNumber":"{{DeviceId}}","channelId":"shop"}""", bodies[2]);
        Assert.All(replies, reply => Assert.Equal((Token, 9000), (reply?.data?.accessToken, reply?.data?.port)));
        Assert.All([Token, DeviceId, "phone-555", "code-246"], secret => Assert.False(Game.Log.Contains(secret)));
    }

    [Fact]
    public void A_text_handler_gets_the_reply_unchecked()
    {
        List<string> replies = [];

        HttpUtils.GET(UrlOf(EchoPath), replies.Add);
        HttpUtils.GET(UrlOf(CallPath), replies.Add);
        HttpUtils.PostForm(UrlOf(EchoPath), new Dictionary<string, string> { ["a b"] = "1&2", ["c"] = "包" }, replies.Add);
        HttpUtils.PostJson(UrlOf(EchoPath), new { token = Token }, replies.Add);
        Await(() => replies.Count == 4);

        var json = $$"""POST application/json {"token":"{{Token}}"}""";
        Assert.Equal(["", "GET  ", json, "POST application/x-www-form-urlencoded a+b=1%262&c=%E5%8C%85"], replies.Order());
        Assert.False(Game.Log.Contains(Token));
    }

    [Theory]
    [InlineData("""{"Code": 0, "msg": "secret"}""", null)]
    [InlineData("""{"code": 4, "msg": "secret"}""", "Http rest error")]
    [InlineData("secret", "the reply is no ZolmHttpRestResponse")]
    public void Only_a_sound_rest_reply_reaches_its_handler(string reply, string? error)
    {
        Server.Replies[CallPath] = reply;
        object? heard = null;

        HttpUtils.PostJsonForRestResponse(UrlOf(CallPath), new { }, typeof(ZolmHttpRestResponse), response => heard = response);
        Await(() => heard != null || Game.Log.Contains(CallPath));

        Assert.Equal(error == null ? new ZolmHttpRestResponse(0, "secret") : null, heard);
        Assert.False(Game.Log.Contains("secret"));
        if (error != null) Game.Log.ExpectError(error);
    }

    [Fact]
    public void An_answer_beyond_the_size_limit_is_a_failure()
    {
        Server.Replies[CallPath] = """{"code": 0}""".PadRight(WebRequest.UsualMostBytes + 1);
        List<ZolmLoginResponse?> replies = [];
        ZolmLoginHttpUtil.loginByDeviceId(UrlOf(CallPath), null, replies.Add);
        Await(() => replies.Count == 1);

        Assert.Null(replies[0]);
        Game.Log.ExpectError("The answer is longer than");
    }

    string UrlOf(string path) => new Uri(Server.LoginUrl, path).AbsoluteUri;
}
