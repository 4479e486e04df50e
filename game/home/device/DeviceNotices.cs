using Zolm.AssetPatch;

namespace Zolm.Logic.Ui;

/// <summary>Shows the device's notices one after another, once the start screen has gone.</summary>
public sealed class DeviceNotices : Component
{
    readonly HashSet<DeviceTrouble> metInAssets = [];

    // A folder that can't be written must show before the player has anything to lose.
    protected override void OnStart() => Preferences.Save();

    protected override void OnUpdate()
    {
        if (!Platform.Current.HasNotice || !UiUtil.CanInterrupt || UIManager.IsUIOpenOrLoading<UIDeviceNotice>()) return;

        var notice = Platform.Current.TakeNotice()!;

        // Where one asset can't be read, others follow.
        var isOfAsset = notice.Trouble is DeviceTrouble.DamagedAsset or DeviceTrouble.NoMemory;
        if (!isOfAsset || metInAssets.Add(notice.Trouble)) UIDeviceNotice.Show(notice);
    }

    // Not earlier, or this run would go on with bundles of two releases.
    protected override void OnApplicationQuit()
    {
        if (metInAssets.Contains(DeviceTrouble.DamagedAsset)) BundleStore.DropPatches();
    }
}
