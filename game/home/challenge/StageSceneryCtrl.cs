namespace Zolm.Logic.Ui;

/// <summary>The land and the weather behind the home screen. Those of another place fade in over what was there.</summary>
public sealed class StageSceneryCtrl : Component
{
    internal const string Folder = "template/stagescenery";

    const float FadeSeconds = .4f;

    readonly PlaceTemplates sceneries = new(Folder);
    string? wanted;
    bool hasBeenSeen;

    public void Show(string place)
    {
        if (place != wanted) sceneries.Load(wanted = place, FadeIn);
    }

    protected override void OnStart() => hasBeenSeen = true;

    protected override void OnDestroy() => sceneries.Release();

    void FadeIn(SceneObject? template)
    {
        if (template?.CopyTo(Transform).GetComponent<CanvasGroup>() is not { } scenery) return;
        scenery.Alpha = hasBeenSeen ? 0 : 1;
        scenery.TweenAlpha(1, FadeSeconds).Then(() =>
        {
            while (scenery.Transform.SiblingIndex > 0) Transform.GetChild(0).SceneObject.DestroyNow();
        });
    }
}
