namespace Zolm.Logic.Ui.Animation;

/// <summary>The weather of a run, drawn from those that suit its place. Its children are the weather that there is.</summary>
public sealed partial class BBattleSceneEnvEffectCtrl : Component
{
    /// <summary>Where each weather expects to be put.</summary>
    public static readonly IReadOnlyDictionary<string, Vector3> PosOffsetDictionary = new Dictionary<string, Vector3>
    {
        ["env_rain_hard"] = new(0, 15.7f, 0),
        ["env_rain_medium"] = new(0, 15.7f, 0),
        ["env_rain_storm"] = new(-10, 15.7f, 0),
        ["env_snow_dense"] = default,
        ["env_snow_drop_loop"] = default,
        ["env_snow_storm"] = new(-1.3f, 2.63f, 0),
        ["env_storm_hanqi"] = new(-91.6f, -55.6f, 0),
        ["env_storm_xuehua_fly_loop"] = new(0, 10.29f, 0),
        ["env_wandering_spirits"] = new(0, -6.5f, 0),
        ["env_windlines_stormy"] = new(-5, -3.69f, 0),
        ["env_windlines_stormy2"] = new(-5, -3.69f, 0),
    };

    /// <summary>What is drawn from; the first entry is never drawn. Maps behind a name say that it comes only there.</summary>
    public string[] envTemplateNames = [];

    string? chosen;

    public void SetRandomEnvEffect()
    {
        SetNoEnvEffect();
        var names = envTemplateNames.Skip(1).Select(entry => entry.Split(' '))
            .Where(words => words.Length == 1 || words.Contains(BattleMapCtrl.Instance.MapName)).Select(words => words[0]).ToList();
        if (names.Count == 0) return;

        var name = chosen = Chance.ForLooks.OneOf(names);
        KeptAssets.Load<SceneObject>($"Effect/env_weather/{name}", weather =>
        {
            if (weather == null || IsDestroyed || chosen != name) return;
            chosen = null;
            weather.CopyTo(Transform).Transform.LocalPosition = PosOffsetDictionary.GetValueOrDefault(name);
        });
    }

    public void SetNoEnvEffect()
    {
        chosen = null;
        UiUtil.RemoveAllChildren(Transform);
    }

    protected override void OnWake() => BWar.Instance.BattleSceneEnvEffectCtrl = this;
}
