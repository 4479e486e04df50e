namespace Zolm.Logic.Ui;

/// <summary>Loads heroes into the skeleton on its object. Of several that are on their way, the one asked for last is shown.</summary>
public sealed class HeroAvatar : Component
{
    public const string Stand = "stand";

    int latest;

    /// <summary>Hides the view, and shows it again with the hero standing in it. It also calls back after a failure.</summary>
    public static void Load(Skeleton view, HeroConf hero, Action? settled = null)
    {
        var avatar = view.SceneObject.GetOrAddComponent<HeroAvatar>();
        var number = ++avatar.latest;
        var path = $"animation/qird/{hero.Appearance}_SkeletonData.asset";
        view.SceneObject.SetActive(false);
        KeptAssets.Load<SkeletonData>(path, data =>
        {
            if (view == null || avatar.latest != number) return;
            if (data == null) EngineLog.Error($"Failed to load avatar >>>>>>>>>>>>>>>>>>>>>>> {path}");
            else (view.Animation, view.Data) = (Stand, data);
            view.SceneObject.SetActive(data != null);
            settled?.Invoke();
        });
    }
}
