namespace zolm.core.UI.GameLogic;

/// <summary>Lets the sound manager, which knows no player, read and keep the player's sound settings.</summary>
sealed class PlayerSoundSettings : ISoundSettings
{
    public bool IsMusicOn() => PlayerClientSetting.IsMusicOn();
    public bool IsSFXOn() => PlayerClientSetting.IsSFXOn();
    public void SetMusicVolume(float val) => PlayerClientSetting.SetMusicVolume(val);
    public void SetSfxVolume(float val) => PlayerClientSetting.SetSfxVolume(val);
}
