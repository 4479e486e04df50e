namespace Zolm.Logic.Ui;

/// <summary>Loads heroes into the skeleton on its object. Of several that are on their way, the one asked for last is shown.</summary>
public sealed class HeroAvatar : Component
{
    public const string Stand = "stand";
    public const string LoadFailure = "Failed to load avatar >>>>>>>>>>>>>>>>>>>>>>>";

    int latest;

    public static string PathOf(HeroConf hero) => $"animation/qird/{hero.Appearance}_SkeletonData.asset";

    /// <summary>Hides the view, and shows it again with the hero standing in it. It also calls back after a failure.</summary>
    public static void Load(Skeleton view, HeroConf hero, Action? settled = null)
    {
        var avatar = view.SceneObject.GetOrAddComponent<HeroAvatar>();
        var number = ++avatar.latest;
        var path = PathOf(hero);
        view.SceneObject.SetActive(false);
        KeptAssets.Load<SkeletonData>(path, data =>
        {
            if (view == null || avatar.latest != number) return;
            if (data == null) EngineLog.Error($"{LoadFailure} {path}");
            else (view.Animation, view.Data) = (Stand, data);
            view.SceneObject.SetActive(data != null);
            settled?.Invoke();
        });
    }
}
