namespace zolm.core.UI.GameLogic;

/// <summary>A setting that is on or off, and on at first. Its button, the save and whoever follows it share this one entry.</summary>
/// <param name="Key">Its name in the player's settings, which the server keeps.</param>
/// <param name="Follow">Hears of each change. Whoever only asks when it matters needs none.</param>
public readonly record struct PlayerSwitch(string Key, Action<bool>? Follow = null)
{
    public bool IsOn => Role.MyRole.GetSettingOrDefault(Key, "1") == "1";

    public void Set(bool on)
    {
        Role.MyRole.AddSettingAndPushToServer(Key, on ? "1" : "0");
        Tell();
    }

    /// <summary>For a login, which may have brought another value.</summary>
    public void Tell() => Follow?.Invoke(IsOn);
}
