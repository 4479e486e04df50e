namespace Velk.Util;

public static partial class DeviceUtil
{
    public static string GetOS() => Platform.Current.SystemName;

    /// <summary>The device's facts in one line.</summary>
    public static string GetSystemInfo()
    {
        var device = Platform.Current;
        return $"deviceModel:\"{device.DeviceModel}\", device:\"{GetDeviceID()}\", OS:\"{GetOS()}\", core:{device.ProcessorCount}"
            + $", Mem:{device.MemoryMegabytes}, GMem:{device.GraphicsMemoryMegabytes},CLR:{GC.GetTotalMemory(false) / 1_000_000}M"
            + $",Allo:{Environment.WorkingSet / 1_000_000}M,Texure:{device.LargestTextureSize}";
    }
}
