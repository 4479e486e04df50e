namespace Velk.Util;

public sealed record ZolmLoginResponse(int code, string? msg, LoginResult? data) : ZolmRestResponse(code, msg);

public sealed record LoginResult(string? accountName, string? accessToken, string? host, int port, string? key) : LoginBody;
