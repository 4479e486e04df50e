namespace Zolm.Logic.Ui;

public sealed partial class UIGameSetting
{
    public void OnMusicOnOff(bool on) => PlayerClientSetting.Music.Set(on);

    public void OnVfxOnOff(bool on) => PlayerClientSetting.Sfx.Set(on);

    public void OnShakeOnOff(bool on) => PlayerClientSetting.Shake.Set(on);
}
