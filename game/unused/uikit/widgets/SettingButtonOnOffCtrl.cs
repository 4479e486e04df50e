/*
 * Reads out the isOn state without changing it.
 */
namespace Zolm.Logic.Ui;

public sealed partial class SettingButtonOnOffCtrl
{
    public bool IsOn() => isOn;
}
