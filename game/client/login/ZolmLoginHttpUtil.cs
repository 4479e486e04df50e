namespace Velk.Util;

/// <summary>The calls of the login server. Each takes its whole address.</summary>
public static partial class ZolmLoginHttpUtil
{
    /// <summary>Asks for an account, its token and the open areas. Without a channel, the device is described as well.</summary>
    public static void authLogin(string? channel, string accountName, string url, HttpResponseObjectHandler<ZolmAuthResp> handler)
    {
        var body = string.IsNullOrEmpty(channel)
            ? new PCAuthReq(PCAuthReq.DEFAULT_CHANNEL, accountName, GetSystemInfo())
            : new PCAuthReq(channel, accountName, null);
        HttpUtil.Instance.PostForJson(url, body, handler);
    }

    /// <summary>Asks for the game server of an area.</summary>
    public static void doEnterArea(
        string url, string? accountId, string? accessToken, int areaId, HttpResponseObjectHandler<ZolmAreaEnterResp> handler) =>
        HttpUtil.Instance.PostForJson(url, new AreaEnterReq(accountId, accessToken, areaId), handler);

    /// <summary>The device in one line, in the form that the login server reads. It holds the device id: don't log it.</summary>
    public static string GetSystemInfo()
    {
        var device = Platform.Current;
        return $"deviceModel:{device.DeviceModel}, device:{DeviceUtil.GetDeviceID()}, OS:{device.SystemName}, core:{device.ProcessorCount}"
            + $", Mem:{device.MemoryMegabytes}, GMem:{device.GraphicsMemoryMegabytes}, Heap:{GC.GetTotalMemory(false) / 1_000_000}M"
            + $", AllocatedMem:{Environment.WorkingSet / 1_000_000}M, Texture:{device.LargestTextureSize}";
    }
}
