namespace zolm.core.UI.GameLogic;

public static partial class PlayerClientSetting
{
    public static readonly PlayerSwitch DanMu = new("DanMuEnable");

    const string MusicVolume = "MusicVolume";

    const string SfxVolume = "SfxVolume";

    const string SkipLotteryAnimation = "SettingSkipLotteryAnimation";

    public static void SetMusicOnOffState(int state) => Music.Set(state == 1);

    public static void SetSFXOnOffState(int state) => Sfx.Set(state == 1);

    public static void SetShakeOnOffState(int state) => Shake.Set(state == 1);

    public static bool IsDanMuOn() => DanMu.IsOn;

    public static void SetDanMuOnOffState(int state) => DanMu.Set(state == 1);

    public static float GetMusicVolume() => VolumeOf(MusicVolume);

    public static void SetMusicVolume(float val) => Push(MusicVolume, val);

    public static float GetSfxVolume() => VolumeOf(SfxVolume);

    public static void SetSfxVolume(float val) => Push(SfxVolume, val);

    // These stay on the device.
    public static bool IsSkipLotteryAnimation() => IsMarked(SkipLotteryAnimation);

    public static void SetSkipLotteryAnimation(int state) => Preferences.SetInt(SkipLotteryAnimation, state);

    public static bool HasShowWeaponVendorHintMsg() => IsMarked(WeaponVendorHint);

    public static void SetHasShowWeaponVendorHintMsg() => Mark(WeaponVendorHint);

    /// <summary>Counts one more advert watched to its end, and answers the new total.</summary>
    public static int IncreaseTotalWatchAdvSuccessCounter()
    {
        var total = Preferences.GetInt(TotalWatchAdvSuccessCounter) + 1;
        Preferences.SetInt(TotalWatchAdvSuccessCounter, total);
        return total;
    }

    static float VolumeOf(string key) => NumberOf(key, 1f);
}
