namespace Zolm.Logic.Ui;

/// <summary>A stage's place on its stand. Each lands in a puff of dust; a locked one is grey and stands still.</summary>
public sealed class StageDioramaCtrl : Component
{
    internal const string Folder = "template/stageicongroup";

    public Transform Holder = null!;
    public SceneObject Plaque = null!;
    public SceneObject PassedGo = null!;
    public SceneObject UnbeatenGo = null!;
    public SceneObject ArrivalGo = null!;

    readonly PlaceTemplates dioramas = new(Folder);
    (string? Place, bool IsLocked) wanted;

    /// <summary>Shows the stage in one of the states of <see cref="PanelChallengeCtrl.GetStagePassStateInfo"/>, or nothing.</summary>
    public void Show(BackpackStageConf? stage, int state)
    {
        var isLocked = state == PanelChallengeCtrl.StageLocked;
        PassedGo.SetActive(state == PanelChallengeCtrl.StagePassed);
        UnbeatenGo.SetActive(!PassedGo.ActiveSelf);
        if (wanted == (stage?.StageImageIcon, isLocked)) return;

        wanted = (stage?.StageImageIcon, isLocked);
        dioramas.Load(wanted.Place, Put);
    }

    protected override void OnDestroy() => dioramas.Release();

    void Put(SceneObject? template)
    {
        Plaque.SetActive(!wanted.IsLocked);
        UiUtil.RemoveAllChildren(Holder, immediate: true);
        if (template?.CopyTo(Holder) is not { } diorama) return;
        if (wanted.IsLocked)
            foreach (var part in diorama.GetComponentsInChildren<Skeleton>()) (part.Material, part.TimeScale) = (Material.Grey, 0);
        Land();
    }

    void Land()
    {
        Transform.StopTweens();
        Transform.LocalScale = new Vector3(.9f, .72f, 1);
        Transform.TweenScale(1, .8f).Eased(Ease.OutElastic);
        UiUtil.Restart(ArrivalGo);
    }
}
