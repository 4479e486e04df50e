using Zolm.AssetPatch;

namespace Zolm.Logic.Ui;

// The launch's first step. When no patch succeeds, the game goes on with the bundles that it has.
public sealed partial class UIGameEnter
{
    const int MostRetries = 10;
    const int LongestPauseSeconds = 5;

    bool _hotUpdating;

    HotUpdateResult PatchResult => _hotUpdating ? AssetHotUpdator.Instance.Result : HotUpdateResult.Undecided;

    IEnumerator HotUpdate()
    {
        BuriedPointService.Instance.OnHotUpdateBegin();
        yield return PatchTaskWithRetry();
        switch (PatchResult)
        {
            case HotUpdateResult.NeedsWholePackage:
                hotUpdatingHintGo.SetActive(true);
                ShowTrouble(LanguageKeysConst.ui_text_hint_upgrade_whole_package);
                BuriedPointService.Instance.OnHotUpdateNeedWholePackage();
                break;
            case HotUpdateResult.Patched:
                GameLauncher.Instance.ReLaunch(); // which closes this panel
                BuriedPointService.Instance.OnHotUpdateReLaunch();
                break;
            default:
                BuriedPointService.Instance.OnHotUpdateEnd();
                break;
        }
    }

    public IEnumerator PatchTaskWithRetry()
    {
        if (!AppSetting.IsEnableHotUpdate()) yield break;

        // The hint, and the plea for a whole new package, need their words now.
        if (!HasInitConfFiles.Value) yield return LanguageTextLoader.Instance.InitLanguageLocaleResourceFile();
        yield return PatchTask();
        for (var retry = 1; retry <= MostRetries && PatchResult == HotUpdateResult.PatchFailed; retry++)
        {
            yield return PatchTask();
            if (PatchResult == HotUpdateResult.Patched) LogUtil.Info($"HotFix retry success: {retry}");
            if (PatchResult == HotUpdateResult.PatchFailed) yield return WaitAtMost(Math.Min(retry, LongestPauseSeconds), () => false);
        }
    }

    /// <summary>One attempt at a hot update, if those are on.</summary>
    public IEnumerator PatchTask()
    {
        if (!AppSetting.IsEnableHotUpdate()) yield break;
        hotUpdatingHintGo.SetActive(true);
        _hotUpdating = true;
        yield return AppPropertyProvider.Instance.Init();
        yield return AssetHotUpdator.Instance.DoHotFix(
            AppProperty.GetString(AssetPatchPropertyConst.AssetBundleHotUpdateURL),
            AppProperty.GetString(GameChannelPropertyConf.AssetBundleHotUpdateURLOfOrigin));
        hotUpdatingHintGo.SetActive(false);
        if (PatchResult == HotUpdateResult.NeedsWholePackage) LogUtil.Info("Need do big version update for whole package!");
    }

    void ShowHotUpdate()
    {
        if (!_hotUpdating) return;
        if (AssetHotUpdator.Instance.GetClientVersionInfo is not "" and var version) TextVersion.Text = version;
        var progress = Math.Min(AssetPatcher.Instance.GetPatchProgress(), 1);
        if (progress <= 0 || !hotUpdatingHintGo.ActiveSelf) return;
        RefreshProgress(progress);
        TextUpdating.SetLanguageKey(LanguageKeysConst.ui_text_start_update_progress, (int)(progress * 100));
    }
}
