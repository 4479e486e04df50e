namespace Velk.Util;

// The bodies that the login server takes; the members' names and order are those on the wire.

public sealed record PCAuthReq(string channel, string accountName, string? deviceInfo) : LoginBody
{
    public const string DEFAULT_CHANNEL = "default";
}

public sealed record AreaEnterReq(string? accountId, string? accessToken, int serverAreaId) : LoginBody;

/// <summary>Prints as its name alone, where a record would spell out its secrets.</summary>
public abstract record LoginBody
{
    public sealed override string ToString() => GetType().Name;
}
