namespace Zolm.Logic.Ui.Battle;

/// <summary>Sets the battlefield up before the first run. It then outlives the runs, switched off while the player is at home.</summary>
public static class BattleScene
{
    const string Path = "scenes/battle";

    static readonly PerWorld<SceneObject?> Template = new();
    static readonly PerWorld<SceneObject?> Scene = new();

    public static bool IsThere => Scene.Value.OrNull() != null;

    /// <summary>A task that ends when the scene stands with a place's map, or when that has failed.</summary>
    public static IEnumerator Load(string mapName)
    {
        var hasArrived = false;
        KeptAssets.Load<SceneObject>(Path, loaded =>
        {
            hasArrived = true;
            if (loaded != null && (loaded != Template.Value || Scene.Value == null)) Build(loaded);
        });
        while (!hasArrived) yield return null;
        if (Scene.Value == null) yield break;
        BattleMapCtrl.Instance.LoadBattleMap(mapName);
        while (!BattleMapCtrl.Instance.HasMapLoaded()) yield return null;
    }

    internal static void Show(bool show) => Scene.Value?.SetActive(show);

    // A hot update brings another template, and takes the old one's pictures away.
    static void Build(SceneObject loaded)
    {
        Scene.Value?.DestroyNow();
        Template.Value = loaded;
        Scene.Value = loaded.CopyTo(null);
        Scene.Value.KeepAcrossScenes();
        Show(false);
    }
}
