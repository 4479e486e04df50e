namespace Zolm.Logic;

/// <summary>The player's sound settings, wherever they are kept.</summary>
public interface ISoundSettings
{
    bool IsMusicOn();
    bool IsSFXOn();
    void SetMusicVolume(float val);
    void SetSfxVolume(float val);
}
