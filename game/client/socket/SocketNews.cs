namespace Velk.Net;

/// <summary>What a <see cref="WebSocketConnection"/> has to tell the main thread.</summary>
abstract record SocketNews
{
    public sealed record Opened : SocketNews;

    public sealed record Received(byte[] Bytes, bool IsText) : SocketNews;

    public sealed record Closed(int StatusCode, string Reason) : SocketNews;

    public sealed record Failed(string Reason) : SocketNews;
}
