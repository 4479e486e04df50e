using System.Globalization;

namespace zolm.core.UI.GameLogic;

/// <summary>The player's settings by name. A switch is set with 1 for on and 0 for off.</summary>
public static partial class PlayerClientSetting
{
    public const string NewUserGuideStepCategoryTrainingBattle = "TrainingBattle";
    public const int NewUserGuideStepDoneTrainingBattle = 100;

    /// <summary>Followed by a guide group's code, it is that group's category.</summary>
    public const string NewUserGuideGroup = "GuideGroup-";

    public const string TotalWatchAdvSuccessCounter = "TotalWatchAdvSuccessCounter";
    const string ReviveBefore = "ReviveBefore";
    const string TrainingHint = "TrainFuncToastHint";
    const string WeaponVendorHint = "InitWeaponFuncToastHint";

    // These follow the player: the server keeps them.
    public static readonly PlayerSwitch Music = new("MusicEnable");
    public static readonly PlayerSwitch Sfx = new("SfxEnable");
    public static readonly PlayerSwitch Shake = new("ShakeEnable");

    public static bool IsMusicOn() => Music.IsOn;
    public static bool IsSFXOn() => Sfx.IsOn;
    public static bool IsShakeOn() => Shake.IsOn;

    public static int GetNewUserGuideStep(string category) => NumberOf(GuideStepKey(category), 0);

    public static void SetNewUserGuideStepInServer(string category, int step) => Push(GuideStepKey(category), step);

    /// <summary>The key of the setting that holds how far the guide of a category has come.</summary>
    public static string GuideStepKey(string category) => $"NewUserGuideStep-{category}";
    public static bool HasReviveBefore() => IsMarked(ReviveBefore);
    public static void SetRevived() => Mark(ReviveBefore);
    public static bool HasShowTrainingToastHintMsg() => IsMarked(TrainingHint);
    public static void SetHasShowTrainingToastHintMsg() => Mark(TrainingHint);
    public static bool HasDoneBuriedPointEvent(string eventId) => IsMarked(eventId);
    public static void MarkBuriedPointEventDone(string eventId) => Mark(eventId);

    /// <summary>The first-time hints of training and of the weapon vendor will show again.</summary>
    public static void ForgetFunctionHints()
    {
        Preferences.SetInt(TrainingHint, 0);
        Preferences.SetInt(WeaponVendorHint, 0);
    }

    // The text comes from a server or a save.
    static T NumberOf<T>(string key, T fallback) where T : INumber<T> =>
        T.TryParse(Role.MyRole.GetSettingOrDefault(key, ""), CultureInfo.InvariantCulture, out var number) ? number : fallback;

    static void Push(string key, IFormattable value) =>
        Role.MyRole.AddSettingAndPushToServer(key, value.ToString(null, CultureInfo.InvariantCulture));

    static bool IsMarked(string key) => Preferences.GetInt(key) == 1;

    static void Mark(string key) => Preferences.SetInt(key, 1);
}
