namespace Zolm.AssetPatch;

public sealed partial class AssetHotUpdator
{
    public bool IsNeedUpdateWholePackage => Result == HotUpdateResult.NeedsWholePackage;

    public bool IsNeedToDoHotFixUpdate =>
        Result is HotUpdateResult.Patched or HotUpdateResult.PatchFailed or HotUpdateResult.PatchGivenUp;
}
