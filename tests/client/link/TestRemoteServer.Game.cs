using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Threading;
using Google.Protobuf;
using Microsoft.AspNetCore.Http;

namespace Pip.Tests;

// The game server. It knows one player, and says nothing to a ping.
public sealed partial class TestRemoteServer
{
    public const string PlayerName = "Remote Pip";
    public const long PlayerCoins = 4321;

    volatile WebSocket? link;
    int endedLinks;
    int cuts;

    /// <summary>What the game has sent, over all links, in order.</summary>
    public ConcurrentQueue<IMessage> Received { get; } = [];

    /// <summary>How often the link has been cut.</summary>
    public int Cuts => Volatile.Read(ref cuts);

    public int EndedLinks => Volatile.Read(ref endedLinks);

    /// <summary>What was wrong with a frame of the game. Its link has ended with that.</summary>
    public string? Complaint { get; private set; }

    public bool RefusesToken { get; set; }

    /// <summary>No socket is accepted.</summary>
    public bool IsGameServerDown { get; set; }

    public bool HangsUpAfterLogin { get; set; }

    /// <summary>What the server knows and does beyond its simple answers; null leaves a request to those.</summary>
    public Func<IMessage, IMessage[]?> Rules { get; set; } = _ => null;

    /// <summary>The link breaks around the next request but those of a login.</summary>
    public LinkBreak NextBreak { get; set; }

    /// <summary>Sends over the current link. A game that doesn't read holds it up, so don't wait for it without running frames.</summary>
    public async Task Send(IEnumerable<byte[]> frames, WebSocketMessageType kind = WebSocketMessageType.Binary)
    {
        foreach (var frame in frames) await link!.SendAsync(frame, kind, endOfMessage: true, default).ConfigureAwait(false);
    }

    public Task Send(params IMessage[] messages) => Send(messages.Select(TestFrames.Of));

    public Task HangUp() => link!.CloseOutputAsync(WebSocketCloseStatus.EndpointUnavailable, "Back soon", default);

    /// <summary>Ends the link without a word.</summary>
    public void Cut()
    {
        Interlocked.Increment(ref cuts);
        link!.Abort();
    }

    async Task Play(HttpContext context)
    {
        if (IsGameServerDown || !context.Request.Path.Value!.EndsWith("/pbmessage"))
        {
            context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        try
        {
            await AnswerAll(socket, context.RequestAborted);
        }
        finally
        {
            Interlocked.Increment(ref endedLinks);
        }
    }

    async Task AnswerAll(WebSocket socket, CancellationToken aborted)
    {
        await using var frame = new MemoryStream();
        var chunk = new byte[4096];
        while (await socket.ReceiveAsync(chunk, aborted) is { MessageType: WebSocketMessageType.Binary } part)
        {
            frame.Write(chunk, 0, part.Count);
            if (!part.EndOfMessage) continue;
            if (ReadOrRefuse(frame.ToArray()) is not { } request) return;
            frame.SetLength(0);

            // Not when it opens: one that the game has given up may do so only after the login over the next.
            if (request is AuthenticateReq) link = socket;

            // Read before the test knows of the request, upon which it may plan the next break.
            var linkBreak = request is AuthenticateReq or PlayerEnterGameReq or PingReq ? LinkBreak.None : NextBreak;
            Received.Enqueue(request);
            if (socket != link || socket.State != WebSocketState.Open) continue;
            if (linkBreak != LinkBreak.None) NextBreak = LinkBreak.None;
            if (linkBreak == LinkBreak.Freeze)
            {
                Interlocked.Increment(ref cuts);
                await Task.Delay(Timeout.Infinite, aborted);
            }
            if (linkBreak == LinkBreak.BeforeIt)
            {
                Cut();
                continue;
            }

            // Read before the answer goes out, upon which the test may change it.
            var hangsUp = HangsUpAfterLogin && request is PlayerEnterGameReq;
            var answers = Rules(request) ?? AnswersTo(request);
            if (linkBreak != LinkBreak.BeforeTheAnswer) await Send(answers);
            if (linkBreak != LinkBreak.None) Cut();
            if (hangsUp) await HangUp();
        }
    }

    IMessage? ReadOrRefuse(byte[] frame)
    {
        try
        {
            return TestFrames.Read(frame);
        }
        catch (Exception failure)
        {
            Complaint = $"can't read what the game sends: {failure.Message}";
            return null;
        }
    }

    IMessage[] AnswersTo(IMessage request) => request switch
    {
        AuthenticateReq { ObjectId: AccountId, Token: Token } when !RefusesToken => [new AuthenticateResp()],
        AuthenticateReq => [new AuthenticateResp { Result = 7 }],
        PlayerEnterGameReq =>
        [
            new PlayerEnterGameResp { PlayerInfo = new() { Name = PlayerName, Head = "1001" } },
            new ProtoPlayerWarehouseRes
            {
                Items = { new ProtoItemInfo { ItemType = ItemCategoryConf.Item, ItemId = ItemConf.Coin, TotalCount = PlayerCoins } },
            },
        ],
        ProtoBackpackDataReq => [new ProtoBackpackDataRes { BackpackData = new() }],
        ProtoGetAllPVEStageRewardInfoReq => [new ProtoGetAllPVEStageRewardInfoRes()],
        _ => [],
    };
}

public enum LinkBreak
{
    None,
    BeforeIt,
    BeforeTheAnswer,
    AfterTheAnswer,

    /// <summary>The link stays, but nobody reads it any more.</summary>
    Freeze,
}
