namespace Velk.Util;

// The bodies that the login server answers with. It may leave out any member.

/// <summary>The envelope of every reply: code 0 is success, any other a refusal.</summary>
public abstract record ZolmRestResponse(int code, string? msg) : LoginBody;

public sealed record ZolmAuthResp(int code, string? msg, AuthRespDto? data) : ZolmRestResponse(code, msg);

public sealed record AuthRespDto(string? accountId, string? accessToken, string? key, ServerAreaInfo?[]? openServerList) : LoginBody;

public sealed record ServerAreaInfo(int serverId, string? channel, string? name, int? serverStatus, string? openTime, long? lastLoginTime);

public sealed record ZolmAreaEnterResp(int code, string? msg, AreaEnterRes? data) : ZolmRestResponse(code, msg);

/// <param name="serverAddress">The game server, as "host:port".</param>
public sealed record AreaEnterRes(string? serverAddress);
