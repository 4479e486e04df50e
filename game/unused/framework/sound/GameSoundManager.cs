namespace Zolm.Logic;

public sealed partial class GameSoundManager
{
    public void ChangeMusicVolume(float p)
    {
        PlayerClientSetting.SetMusicVolume(p);
        AudioSourceMusic?.Volume = p;
    }

    /// <summary>Has nothing to do, as the switch is read at every play.</summary>
    public void ChangeSfxSetting(bool enable) { }

    public void ChangeVfxVolume(float p)
    {
        PlayerClientSetting.SetSfxVolume(p);
        AudioSourceSfx?.Volume = p;
        foreach (var source in battleAudioSources) source.Volume = p;
    }
}
