namespace Velk.Util;

public static partial class ZolmLoginHttpUtil
{
    public static void loginByDeviceId(string url, string? channelId, HttpResponseObjectHandler<ZolmLoginResponse> handler) =>
        HttpUtil.Instance.PostForJson(url, new ZolmLoginRequestByDevice(DeviceUtil.GetDeviceID(), GetSystemInfo(), channelId), handler);

    public static void loginByPhone(
        string url, string phone, string code, string? channelId, HttpResponseObjectHandler<ZolmLoginResponse> handler) =>
        HttpUtil.Instance.PostForJson(url, new ZolmLoginRequest(phone, code, DeviceUtil.GetDeviceID(), channelId), handler);

    public static void autoLoginByToken(
        string url, string accountName, string token, HttpResponseObjectHandler<ZolmLoginResponse> handler) =>
        HttpUtil.Instance.PostForJson(url, new ZolmAutoLoginTokenRequest(accountName, token, DeviceUtil.GetDeviceID()), handler);
}
