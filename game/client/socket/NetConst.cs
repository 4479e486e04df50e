namespace Velk.Net;

/// <summary>The bounds that keep a broken or hostile server from filling the memory.</summary>
public static class NetConst
{
    /// <summary>A longer frame ends the link.</summary>
    public const int LongestFrameBytes = 4 << 20;

    /// <summary>A message that holds more records than this, at any depth, is dropped: the longest frame is full of empty ones.</summary>
    public const int MostRecords = LongestFrameBytes / 6;

    /// <summary>After a longer frame than this, the next has to wait for the next frame of the game.</summary>
    public const int LongFrameBytes = 256 << 10;

    /// <summary>With this many frames waiting for the main thread, the socket is not read on.</summary>
    public const int MostFramesUnread = 16;

    /// <summary>With this many frames that the server has not taken, the link counts as lost.</summary>
    public const int MostFramesUnsent = 10_000;

    /// <summary>Only so many different unknown type names are logged and remembered.</summary>
    public const int MostUnknownNames = 16;
}
