namespace zolm.core.UI.GameLogic;

/// <summary>A setting that is on or off, and on at first. Its button, the save and whoever goes by it share this one entry.</summary>
/// <param name="Key">Its name in the player's settings, which the server keeps.</param>
public readonly record struct PlayerSwitch(string Key)
{
    public bool IsOn => Role.MyRole.GetSettingOrDefault(Key, "1") == "1";

    public void Set(bool on) => Role.MyRole.AddSettingAndPushToServer(Key, on ? "1" : "0");
}
