namespace Pip.Tests;

public sealed class WebSocketClientTests : RemoteGameTest
{
    static WebSocketClient Client => WebSocketClient.Instance;

    [Theory]
    [InlineData("game.example.com", false, "wss://game.example.com/pbmessage")]
    [InlineData("10.0.0.7", false, "ws://10.0.0.7:9000/pbmessage")]
    [InlineData("game.example.com", true, "ws://10.1.1.1:9000/pbmessage")]
    public void The_servers_name_and_the_development_mode_decide_the_address(string server, bool isDeveloping, string address)
    {
        LaunchServicesOnly();
        (AppSetting.Instance!.LocalPcDevelopmentMode, AppSetting.Instance.localPcIp) = (isDeveloping, "10.1.1.1");

        Assert.Equal(address, WebSocketClient.AddressOf(server, 9000));
    }

    [Theory]
    [InlineData(true, "Connected")]
    [InlineData(false, "DisConnected")]
    public void An_encrypted_link_opens_only_to_a_trusted_server(bool trustsServer, string outcome)
    {
        LaunchServicesOnly(trustsServer);

        // The ".com" in the path gets a loopback address its TLS.
        Client.ConnectUrl($"{Server.LoginUrl.Authority}/.com", 0);
        Await(() => Game.Log.Contains("fireNetEvent"));

        Assert.True(Game.Log.Contains($"fireNetEvent: --> {outcome}"));
        Assert.Equal(trustsServer, Client.IsSocketOpen());
        if (!trustsServer) Game.Log.ExpectError("certificate");
    }

    [Fact]
    public void Only_an_open_link_sends_and_closing_it_raises_no_event()
    {
        LaunchServicesOnly();

        Client.ConnectUrl("127.0.0.1", new Uri($"ws://{Server.GameAddress}").Port);
        SocketManager.SendReq(new ProtoPlayerWarehouseReq());
        Await(Client.IsSocketOpen);
        SocketManager.SendReq(new PingReq());
        Await(() => Count<PingReq>() == 1);
        Client.CloseSocket();
        SocketManager.SendReq(new ProtoPlayerWarehouseReq());
        Await(() => Server.EndedLinks == 1);

        Assert.Equal([new PingReq()], Server.Received);
        Assert.Equal(2, LogLines("==Websocket not ready so ignore to send message: ProtoPlayerWarehouseReq"));
        Assert.False(Game.Step(2).Log.Contains("DisConnected"));
    }

    [Fact]
    public void An_address_that_is_none_fails_to_connect()
    {
        LaunchServicesOnly();

        NetClientManager.Instance.Connect(SocketId.Main, "", 70000);
        Game.Log.ExpectError("NetClientManager.Connect url is not valid to sid=Main");
        Client.ConnectUrl("no such host", 70000);

        Game.Log.ExpectError("websocket连接异常:");
        Assert.True(Game.Log.Contains("fireNetEvent: --> FailedToConnect"));
    }
}
