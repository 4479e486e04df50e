namespace Zolm.Logic.Ui.Battle;

/// <summary>The picture of the stage's ground.</summary>
public sealed class BattleMapCtrl : Component
{
    static readonly PerWorld<BattleMapCtrl> instance = new();

    /// <summary>Its looks at home and in a run.</summary>
    public MultiForOneObject multiForOneObject = null!;

    public SpriteRenderer MapSpriteRenderer = null!;

    AssetLoader? shown;
    AssetLoader? awaited;

    /// <summary>There from the first run on; see <see cref="BattleScene"/>.</summary>
    public static BattleMapCtrl Instance { get => instance.Value; private set => instance.Value = value; }

    /// <summary>The place that was last asked for.</summary>
    public string MapName { get; private set; } = "";

    /// <summary>A picture that can't be loaded leaves the one before it.</summary>
    public void LoadBattleMap(string mapName)
    {
        MapName = mapName;
        var loader = awaited = AssetLoader.LoadAsync<Sprite>($"battlescene/{mapName}.png")!;
        loader.AddCallback((_, picture, _) => Arrive(loader, picture as Sprite), []);
    }

    /// <summary>Also after a failure: no run waits for ever.</summary>
    public bool HasMapLoaded() => awaited is { IsCompleted: true };

    public void ShowMapNotBattling() => multiForOneObject.SetObjectIndex(0);

    public void ShowMapBattling() => multiForOneObject.SetObjectIndex(1);

    protected override void OnWake() => Instance = this;

    void Arrive(AssetLoader loader, Sprite? picture)
    {
        if (picture == null) LogUtil.Error("The run begins without its map {0}", loader.Url);
        if (picture == null || loader != awaited)
        {
            loader.Release();
            return;
        }
        MapSpriteRenderer.Sprite = picture;
        shown?.Release();
        shown = loader;
    }
}
