namespace Zolm.Logic.Ui;

/// <summary>A stage's place on its stand. Another one lands in a puff of dust; a locked one is grey and stands still.</summary>
public sealed class StageDioramaCtrl : Component
{
    public Transform Holder = null!;
    public SceneObject Plaque = null!;
    public SceneObject PassedGo = null!;
    public SceneObject ArrivalGo = null!;

    // Kept for as long as the screen, so that stepping back and forth loads nothing twice.
    readonly Dictionary<string, AssetLoader> loaders = [];
    (string? Place, bool IsLocked) wanted;
    SceneObject? diorama;

    /// <summary>Shows the stage in one of the states of <see cref="PanelChallengeCtrl.GetStagePassStateInfo"/>, or nothing.</summary>
    public void Show(BackpackStageConf? stage, int state)
    {
        var isLocked = state == PanelChallengeCtrl.StageLocked;
        Plaque.SetActive(!isLocked);
        PassedGo.SetActive(state == PanelChallengeCtrl.StagePassed);
        if (wanted == (stage?.StageImageIcon, isLocked)) return;

        wanted = (stage?.StageImageIcon, isLocked);
        if (wanted.Place is { } place) Load(place);
        else Put(null);
    }

    protected override void OnDestroy()
    {
        foreach (var loader in loaders.Values) loader.Release();
    }

    void Load(string place)
    {
        if (!loaders.ContainsKey(place)) loaders[place] = AssetLoader.LoadAsync($"template/stageicongroup/{place}")!;
        loaders[place].AddCallback(Arrive, []);

        // The player may have stepped on while it was loading.
        void Arrive(AbstractResourceLoader loader, object? template, object[] arguments)
        {
            if (!IsDestroyed && wanted.Place == place) Put(template as SceneObject);
        }
    }

    void Put(SceneObject? template)
    {
        var replacesAnother = diorama != null;
        diorama?.DestroyNow();
        diorama = template?.CopyTo(Holder);
        if (wanted.IsLocked)
            foreach (var part in Holder.GetComponentsInChildren<Skeleton>()) (part.Material, part.TimeScale) = (Material.Grey, 0);
        if (replacesAnother) Land();
    }

    void Land()
    {
        Transform.StopTweens();
        Transform.LocalScale = new Vector3(.9f, .72f, 1);
        Transform.TweenScale(1, .8f).Eased(Ease.OutElastic);
        UiUtil.Restart(ArrivalGo);
    }
}
