namespace Velk.Util;

/// <summary>Which device the game runs on.</summary>
public static partial class DeviceUtil
{
    const string GeneratedIdKey = "CustomGenDeviceId";

    static readonly PerWorld<string?> Id = new();

    /// <summary>The device's own id; where it has none, one that is made once and kept in the preferences.</summary>
    public static string GetDeviceID() => Id.Value ??= Platform.Current.DeviceId is { Length: > 0 } own ? own : GeneratedId();

    static string GeneratedId()
    {
        if (Preferences.GetString(GeneratedIdKey) is { Length: > 0 } kept) return kept;
        var made = Guid.NewGuid().ToString();
        Preferences.SetString(GeneratedIdKey, made);
        return made;
    }
}
