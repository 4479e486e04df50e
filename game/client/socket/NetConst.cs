namespace Velk.Net;

/// <summary>The bounds that keep a broken or hostile server from filling the memory.</summary>
public static class NetConst
{
    /// <summary>A longer frame ends the link.</summary>
    public const int LongestFrameBytes = 4 << 20;

    /// <summary>A message that holds more records than this, at any depth, is dropped.</summary>
    public const int MostRecords = 50_000;

    /// <summary>So is one with more fields than this.</summary>
    public const int MostFields = 500_000;

    /// <summary>With this many frames waiting for the main thread, the socket is not read on.</summary>
    public const int MostFramesUnread = 16;

    /// <summary>With this many frames that the server has not taken, the link counts as lost.</summary>
    public const int MostFramesUnsent = 10_000;

    /// <summary>Only so many different unknown type names are logged and remembered.</summary>
    public const int MostUnknownNames = 16;
}
