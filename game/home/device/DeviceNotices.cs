using Zolm.AssetPatch;

namespace Zolm.Logic.Ui;

/// <summary>Shows the device's notices one after another, once the start screen has gone.</summary>
public sealed class DeviceNotices : Component
{
    bool hasMetDamage;

    // A folder that can't be written must show before the player has anything to lose.
    protected override void OnStart() => Preferences.Save();

    protected override void OnUpdate()
    {
        // While game time stands still, a window would never finish popping in.
        if (!Platform.Current.HasNotice || Time.Scale == 0) return;
        if (UIManager.IsUIOpenOrLoading<UIGameEnter>() || UIManager.IsUIOpenOrLoading<UIDeviceNotice>()) return;

        var notice = Platform.Current.TakeNotice()!;
        var isDamage = notice.Trouble == DeviceTrouble.DamagedAsset;
        if (!isDamage || !hasMetDamage) UIDeviceNotice.Show(notice);
        hasMetDamage |= isDamage;
    }

    // Not earlier, or this run would go on with bundles of two releases.
    protected override void OnApplicationQuit()
    {
        if (hasMetDamage) BundleStore.DropPatches();
    }
}
