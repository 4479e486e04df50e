using System.Collections.Concurrent;
using System.Net;
using System.Threading;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace Pip.Tests;

/// <summary>A login server (HTTPS, this file) and a game server (web socket) on loopback that misbehave on request.</summary>
public sealed partial class TestRemoteServer : IDisposable
{
    public const string AuthPath = "/auth/pc";
    public const string EnterAreaPath = "/area/enter";
    public const string EchoPath = "/echo";
    public const string AccountId = "account-77";
    public const string Token = "secret-token-4f9c";
    public const string LoginKey = "secret-key-a81d";

    readonly WebApplication app;

    public TestRemoteServer()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(server =>
        {
            // On a busy machine a handshake or a body can take longer than the server's own limits allow.
            server.Limits.MinRequestBodyDataRate = server.Limits.MinResponseDataRate = null;
            server.Listen(IPAddress.Loopback, 0);
            server.Listen(IPAddress.Loopback, 0, secure =>
                secure.UseHttps(TestCertificates.Loopback, tls => tls.HandshakeTimeout = TimeSpan.FromMinutes(5)));
        });
        app = builder.Build();
        app.UseWebSockets().Run(context => context.WebSockets.IsWebSocketRequest ? Play(context) : AnswerCall(context));
        app.Start();

        LoginUrl = new Uri(app.Urls.Single(url => url.StartsWith("https:")));
        GameAddress = new Uri(app.Urls.Single(url => url.StartsWith("http:"))).Authority;
        Replies[AuthPath] = $$$"""
            {"Code": 0, "Data": {"accountId": "{{{AccountId}}}", "accessToken": "{{{Token}}}", "key": "{{{LoginKey}}}", "news": [],
                                 "openServerList": [{"serverId": 12, "lastLoginTime": null}, {"serverId": 13}]}}
            """;
        Replies[EnterAreaPath] = $$$"""{"code": 0, "data": {"serverAddress": "{{{GameAddress}}}"}}""";
    }

    public Uri LoginUrl { get; }

    /// <summary>As "host:port".</summary>
    public string GameAddress { get; }

    /// <summary>What the login server answers, by path; null is status 500.</summary>
    public ConcurrentDictionary<string, string?> Replies { get; } = [];

    /// <summary>The calls that the login server has had, in order.</summary>
    public ConcurrentQueue<(string Path, string Body)> Calls { get; } = [];

    /// <summary>A call is answered only once the task that stood here at its arrival has ended.</summary>
    public Task Delay { get; set; } = Task.CompletedTask;

    public void Dispose()
    {
        app.StopAsync(new CancellationToken(canceled: true)).Wait();
        ((IDisposable)app).Dispose();
    }

    async Task AnswerCall(HttpContext context)
    {
        var (request, delay) = (context.Request, Delay);
        var body = await new StreamReader(request.Body).ReadToEndAsync();
        Calls.Enqueue((request.Path, body));
        await delay.WaitAsync(context.RequestAborted);
        if (request.Path == EchoPath) await context.Response.WriteAsync($"{request.Method} {request.ContentType} {body}");
        else if (request is { Method: "POST", ContentType: "application/json" } && Replies[request.Path] is { } reply)
            await context.Response.WriteAsync(reply);
        else context.Response.StatusCode = StatusCodes.Status500InternalServerError;
    }
}
