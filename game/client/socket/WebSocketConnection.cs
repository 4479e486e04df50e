using System.Net.WebSockets;
using System.Threading;
using System.Threading.Channels;

namespace Velk.Net;

/// <summary>One web socket, run on pool threads from connecting to its end. It meets the main thread in two bounded queues only.</summary>
sealed class WebSocketConnection : IDisposable
{
    static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(2);

    readonly Channel<SocketNews> inbox = Channel.CreateBounded<SocketNews>(NetConst.MostFramesUnread);
    readonly Channel<byte[]> outbox = Channel.CreateBounded<byte[]>(NetConst.MostFramesUnsent);
    readonly CancellationTokenSource abort = new();

    public WebSocketConnection(Uri address, HttpMessageInvoker http, TimeSpan pings) => Task.Run(() => Run(address, http, pings));

    /// <summary>In the order in which it happened; the last is a close or a failure.</summary>
    public ChannelReader<SocketNews> News => inbox.Reader;

    public void Send(byte[] frame)
    {
        // Dropping a request from a link that seems sound would lose it unnoticed.
        if (!outbox.Writer.TryWrite(frame)) abort.Cancel();
    }

    /// <summary>Sends what still waits and takes leave of the server, without holding up the caller.</summary>
    public void Dispose()
    {
        inbox.Writer.TryComplete();
        outbox.Writer.TryComplete();
        abort.CancelAfter(LongestFarewell);
    }

    async Task Run(Uri address, HttpMessageInvoker http, TimeSpan pings)
    {
        using var socket = new ClientWebSocket();
        socket.Options.KeepAliveInterval = socket.Options.KeepAliveTimeout = pings;
        try
        {
            await socket.ConnectAsync(address, http, abort.Token);
            await Tell(new SocketNews.Opened());
            var sending = SendAll(socket);
            await ReceiveAll(socket);
            await sending;
        }
        catch (Exception failure)
        {
            await Tell(new SocketNews.Failed(failure.GetBaseException().Message));
        }
    }

    async Task ReceiveAll(WebSocket socket)
    {
        var chunk = new byte[1 << 14];
        using var frame = new MemoryStream();
        while (await socket.ReceiveAsync(chunk.AsMemory(), abort.Token) is { MessageType: not WebSocketMessageType.Close } part)
        {
            if (frame.Length + part.Count > NetConst.LongestFrameBytes)
                throw new InvalidDataException($"A frame is longer than {NetConst.LongestFrameBytes} bytes");
            frame.Write(chunk, 0, part.Count);
            if (!part.EndOfMessage) continue;
            await Tell(new SocketNews.Received(frame.ToArray(), part.MessageType == WebSocketMessageType.Text));
            frame.SetLength(0);
        }
        await Tell(new SocketNews.Closed((int)(socket.CloseStatus ?? WebSocketCloseStatus.Empty), socket.CloseStatusDescription ?? ""));
    }

    async Task SendAll(WebSocket socket)
    {
        try
        {
            await foreach (var frame in outbox.Reader.ReadAllAsync(abort.Token))
                await socket.SendAsync(frame, WebSocketMessageType.Binary, endOfMessage: true, abort.Token);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, abort.Token);
        }
        catch (Exception failure) when (failure is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // Receiving fails with the same socket, and tells of it after the frames that came before.
        }
    }

    /// <summary>Waits for room in the inbox. After <see cref="Dispose"/> nobody listens, and the news is dropped.</summary>
    async Task Tell(SocketNews news)
    {
        if (await inbox.Writer.WaitToWriteAsync()) inbox.Writer.TryWrite(news);
    }
}
