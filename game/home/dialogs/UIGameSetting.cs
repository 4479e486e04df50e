using System.Collections.Immutable;

namespace Zolm.Logic.Ui;

/// <summary>Music, sounds, screen shake and language, each in effect at once; and the privacy policy where the build has one.</summary>
public sealed partial class UIGameSetting : UIPanelLogic
{
    const int ShortestAddress = 5;

    // In the order of the drop-down.
    static readonly ImmutableArray<string> Locales =
        [LanguageTextManager.LOCALE_ZH_CN, LanguageTextManager.LOCALE_ZH_TW, LanguageTextManager.LOCALE_EN];

    public Button ButtonCloseFullMask = null!;
    public Button ButtonClose = null!;
    public Transform rootTransform = null!;
    public SettingButtonOnOffCtrl MusicOnOffCtrl = null!;
    public SettingButtonOnOffCtrl VFXOnOffCtrl = null!;
    public SettingButtonOnOffCtrl ShakeOnOffCtrl = null!;
    public Dropdown DropdownLanguageSelect = null!;
    public Button? ButtonPrivacy;

    /// <summary>By this much the window is lower when it shows no privacy button.</summary>
    public float PrivacyHeight;

    static string PrivacyUrl => AppProperty.GetString(GameChannelPropertyConf.PrivacyUrl, "");

    /// <summary>The stored locale's place in the drop-down; the first for a locale that it doesn't offer.</summary>
    public static int GetLanguageLocaleDropdownIndex() => Math.Max(Locales.IndexOf(LanguageSetting.GetLanguageLocale()), 0);

    /// <summary>The locale that the drop-down shows.</summary>
    public string GetUseLanguageLocale() => Locales[DropdownLanguageSelect.Value];

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose, ButtonCloseFullMask);
        ButtonPrivacy?.OnTap(() => Platform.Current.OpenUrl(PrivacyUrl));
        MusicOnOffCtrl.Switch(PlayerClientSetting.Music);
        VFXOnOffCtrl.Switch(PlayerClientSetting.Sfx);
        ShakeOnOffCtrl.Switch(PlayerClientSetting.Shake);

        RefreshOptionLanguageData();
        DropdownLanguageSelect.SetSilently(GetLanguageLocaleDropdownIndex());
        DropdownLanguageSelect.Changed.Add(_ => OnLanguageChanged());
    }

    public override void OnUIEnable() => PopIn(rootTransform);

    public override void OnUIStart()
    {
        var hasPolicy = PrivacyUrl.Length >= ShortestAddress;
        ButtonPrivacy?.SceneObject.SetActive(hasPolicy);
        if (!hasPolicy) rootTransform.Size -= new Vector2(0, PrivacyHeight);
    }

    public void OnLanguageChanged()
    {
        var locale = GetUseLanguageLocale();
        if (locale == LanguageSetting.GetLanguageLocale()) return;
        LanguageSetting.SetLanguageLocale(locale);
        UISystemNotify.Instance?.DoSwitchLanguageToLocale(locale, RefreshOptionLanguageData);
    }

    public void RefreshOptionLanguageData() => DropdownLanguageSelect.Options =
        [.. Locales.Select((locale, index) => LanguageTextManager.GetText($"ui_dropdown_option_language_{index}") ?? locale)];
}
