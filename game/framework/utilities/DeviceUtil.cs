namespace Velk.Util;

/// <summary>Which device the game runs on.</summary>
public static class DeviceUtil
{
    const string GeneratedIdKey = "CustomGenDeviceId";

    static readonly PerWorld<string?> Id = new();

    /// <summary>The device's own id; where it has none, one that is made once and kept in the preferences.</summary>
    public static string GetDeviceID() => Id.Value ??= Platform.Current.DeviceId is { Length: > 0 } own ? own : GeneratedId();

    public static string GetOS() => Platform.Current.SystemName;

    /// <summary>The device's facts in one line.</summary>
    [Offered]
    public static string GetSystemInfo()
    {
        var device = Platform.Current;
        return $"deviceModel:\"{device.DeviceModel}\", device:\"{GetDeviceID()}\", OS:\"{GetOS()}\", core:{device.ProcessorCount}"
            + $", Mem:{device.MemoryMegabytes}, GMem:{device.GraphicsMemoryMegabytes},CLR:{GC.GetTotalMemory(false) / 1_000_000}M"
            + $",Allo:{Environment.WorkingSet / 1_000_000}M,Texure:{device.LargestTextureSize}";
    }

    static string GeneratedId()
    {
        if (Preferences.GetString(GeneratedIdKey) is { Length: > 0 } kept) return kept;
        var made = Guid.NewGuid().ToString();
        Preferences.SetString(GeneratedIdKey, made);
        return made;
    }
}
