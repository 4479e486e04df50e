using Pip.Protocol;
using Zolm.AssetPatch;

namespace Zolm.Logic;

/// <summary>In the boot scene's first frame it starts the asset manager and opens the start screen, which does the rest.</summary>
public sealed class GameLauncher : SingletonComponent<GameLauncher>
{
    const string DamagedFiles = """
        游戏文件缺失或已损坏，请重新安装游戏。

        Some game files are missing or damaged.
        Please install the game again.
        """;

    const string DamagedUpdate = """
        上次更新的文件有损坏，已经移除。请重新启动游戏。

        The last update was damaged and has been removed.
        Please start the game again.
        """;

    const string NoMemory = """
        电脑的内存不够用了。请关掉一些别的程序，再重新启动游戏。

        The computer is short of memory.
        Please close some other programs, and start the game again.
        """;

    /// <summary>Starts over on the bundles of a hot update.</summary>
    public void ReLaunch() => StartTask(Launch(reLaunch: true));

    public IEnumerator Launch(bool reLaunch)
    {
        var assets = AssetManager.Instance;
        if (reLaunch) CloseAllPanels();
        if (reLaunch || !assets.Inited) yield return assets.Initialize(ResourcePathPriorityType.PersistentDataPathPriority);
        if (!assets.Inited)
        {
            GiveUp(assets.InitError);
            yield break;
        }

        if (!reLaunch) BuriedPointService.Instance.OnDeviceInit();
        BundleStore.BeginTrial();
        yield return UIManager.OpenUIAsync<UIGameEnter>();
        var startScreen = UIManager.Instance.GetUIAsset(nameof(UIGameEnter));
        if (startScreen is { State: UIAssetState.Error }) GiveUp("The start screen can't be loaded.");
        else if (Font.Default == null) GiveUp("The font can't be loaded.");

        // The first frame needs all the processors, and the login comes later.
        yield return null;
        MessageTypes.WarmUpAsync();
    }

    /// <summary>Ends a game that can't show its start screen, and so has no font to write with and no text to look up.</summary>
    internal static void GiveUp(string? cause)
    {
        var words = Platform.Current.HasRunOutOfMemory ? NoMemory : BundleStore.DropPatches() ? DamagedUpdate : DamagedFiles;
        Platform.Current.QuitWithError($"{words}\n\n{cause}");
    }

    protected override void OnWake() => SceneObject.KeepAcrossScenes();

    protected override void OnStart()
    {
        StartTask(Launch(reLaunch: false));
    }

    // Patches have failed with a screen that is there and dead, not with one that the player hasn't waited for.
    protected override void OnApplicationQuit()
    {
        var panels = UIManager.Instance;
        var awaited = panels.GetUIAsset(nameof(UIGameHome)) ?? panels.GetUIAsset(nameof(UIGameEnter));
        if (awaited?.LogicScript is not { } screen || MustBeSeen.IsTooNew(screen.Transform)) BundleStore.EndTrial();
    }

    // Their pictures and fonts are about to go with the old bundles. After a second login there can be any number of them.
    static void CloseAllPanels()
    {
        var panels = UIManager.Instance.GetUIRootTransform().Children.Where(child => child.GetComponent<UIPanelLogic>() != null);
        foreach (var panel in panels.ToList()) UIManager.CloseUI(panel.Name);
    }
}
