namespace Zolm.Logic.Ui;

public sealed partial class UIGameSetting
{
    public static void OnMusicOnOff(bool on) => PlayerClientSetting.Music.Set(on);

    public static void OnVfxOnOff(bool on) => PlayerClientSetting.Sfx.Set(on);

    public static void OnShakeOnOff(bool on) => PlayerClientSetting.Shake.Set(on);
}
