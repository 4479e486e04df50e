namespace Velk.Util;

public sealed record ZolmLoginRequestByDevice(string deviceId, string deviceInfo, string? channelId) : LoginBody;

public sealed record ZolmLoginRequest(string phoneNumber, string code, string deviceNumber, string? channelId) : LoginBody;

public sealed record ZolmAutoLoginTokenRequest(string accountName, string token, string deviceNumber) : LoginBody;
