namespace Zolm.Logic;

/// <summary>The switches of this build, set on the boot scene. Without the object every switch is off.</summary>
public sealed partial class AppSetting : Component
{
    /// <summary>On the command line it switches the developer tools on.</summary>
    public const string DeveloperArgument = "--dev";

    const string Loopback = "127.0.0.1";

    static readonly PerWorld<ICrashReporter?> crashReporter = new();
    static readonly PerWorld<AppSetting?> instance = new();

    /// <summary>The advert-only edition: what is priced in real money is bought with advert points.</summary>
    public bool enablePureIAA;

    public string defaultLocale = LanguageTextManager.LOCALE_EN;
    public bool enableHotUpdate;
    public bool enableDevGmDebug = true;

    /// <summary>Unless empty, it stands in for the channel's login server.</summary>
    public string manuallyLoginServerUrl = "";

    /// <summary>The login and game servers run on the machine at <see cref="localPcIp"/>.</summary>
    public bool LocalPcDevelopmentMode = true;

    public string localPcIp = "192.168.0.2";
    public string SubChannle = "quelmo";
    public string crashReporterAppId = "";

    public static AppSetting? Instance
    {
        get => instance.Value.OrNull();
        private set => instance.Value = value;
    }

    /// <summary>A host that has such a service names it before the boot scene wakes.</summary>
    public static ref ICrashReporter? CrashReporter => ref crashReporter.Value;

    public static bool IsLocalPcDevelopmentMode() => Instance is { LocalPcDevelopmentMode: true };

    public static string GetLocalPcIp() => Instance?.localPcIp is { Length: > 0 } address ? address : Loopback;

    public static string GetManuallyLoginServerUrl() => Instance?.manuallyLoginServerUrl ?? "";

    public static bool IsEnableHotUpdate() => Instance is { enableHotUpdate: true };

    public static bool IsEnableDevGmDebug() => Instance is { enableDevGmDebug: true };

    public static bool IsEnablePureIAA() => Instance is { enablePureIAA: true };

    /// <summary>Takes the edition and the sub-channel from the app properties, once those are loaded.</summary>
    public void InitKeyChannelProperties()
    {
        enablePureIAA = AppProperty.GetInt(GameChannelPropertyConf.EnablePureIAA, 1) == 1;
        SubChannle = AppProperty.GetString(GameChannelPropertyConf.SubChannel, "center");
    }

    public void InitCrashReporter() =>
        CrashReporter?.Start(crashReporterAppId, DeviceUtil.GetDeviceID(), debugMode: false, reportsUncaughtExceptions: true);

    protected override void OnWake()
    {
        Instance = this;
        SceneObject.KeepAcrossScenes();
        enableDevGmDebug |= Platform.Current.Arguments.Contains(DeveloperArgument);
        InitCrashReporter();
    }
}
