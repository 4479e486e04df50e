namespace Zolm.Logic.Ui;

public delegate void SettingOnOffStateChanged(bool on);

/// <summary>A button that switches a setting on and off. It begins as on.</summary>
public sealed partial class SettingButtonOnOffCtrl : Component
{
    public Button ButtonOnOff = null!;
    public SceneObject onGo = null!;
    public SceneObject offGo = null!;

    bool isOn = true;
    SettingOnOffStateChanged? changed;

    /// <summary>Shows a setting, and changes it with each tap.</summary>
    public void Switch(PlayerSwitch setting)
    {
        SetState(setting.IsOn, needCallback: false);
        SetCallback(setting.Set);
    }

    /// <summary>Names the one who hears of each tap.</summary>
    public void SetCallback(SettingOnOffStateChanged? callback) => changed = callback;

    public void SetState(bool on, bool needCallback)
    {
        isOn = on;
        onGo.SetActive(on);
        offGo.SetActive(!on);
        if (needCallback) changed?.Invoke(on);
    }

    protected override void OnWake() => ButtonOnOff.OnTap(() => SetState(!isOn, needCallback: true));
}
