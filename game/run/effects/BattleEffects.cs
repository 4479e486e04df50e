namespace Zolm.Logic.Ui.Battle;

/// <summary>Puts the templates below "Effect/" on the battlefield. They come from the pool, and a warm one allocates nothing.</summary>
public static class BattleEffects
{
    public const float UsualSeconds = 3;

    static readonly PerWorld<Dictionary<string, string>> PathsByName = new(() => []);

    static SceneObjectPool Pool => WorldSceneObjectPool.Instance.pool;

    /// <summary>Plays an effect, which goes back to the pool after some game time. An empty name shows nothing.</summary>
    public static void Show(string? name, Vector3 position, float seconds = UsualSeconds)
    {
        if (string.IsNullOrEmpty(name)) return;
        SpawnTemplate(PathOf(name), (position, seconds), static (effect, wanted) =>
        {
            if (effect == null) return;
            effect.Transform.Position = wanted.position;
            BBattleSkillEffectCtrl.AddDelayDestroyToPoolToEffectRes(effect, wanted.seconds);
            effect.SetActive(true);
        });
    }

    /// <inheritdoc cref="SpawnTemplate"/>
    public static void Spawn<T>(string name, T state, Action<SceneObject?, T> arrived) => SpawnTemplate(PathOf(name), state, arrived);

    /// <summary>
    /// Hands over an object on the field, now or in a later frame; null if it can't be loaded or the field has been left meanwhile.
    /// The caller places it, activates it and gives it back. With its state as an argument, the callback can be static.
    /// </summary>
    public static void SpawnTemplate<T>(string path, T state, Action<SceneObject?, T> arrived)
    {
        if (Pool.TakeParked(path) is { } parked) arrived(OnField(parked), state);
        else Load(path, state, arrived);
    }

    // Apart, so that only a cold pool pays for the closure.
    static void Load<T>(string path, T state, Action<SceneObject?, T> arrived) =>
        Pool.SpawnOrFail(path, made => arrived(made == null ? null : OnField(made), state));

    static SceneObject? OnField(SceneObject effect)
    {
        if (BWarSceneCtrl.Instance.OrNull()?.EffectsTransform is not { SceneObject.ActiveInHierarchy: true } field)
        {
            WarPool.Instance.Despawn(effect);
            return null;
        }
        effect.SetActive(false);
        effect.Transform.SetParent(field, keepWorldPlacement: false);
        BBattleSkillEffectCtrl.SetRenderLayerToEffectRes(effect);
        return effect;
    }

    static string PathOf(string name) => PathsByName.Value.GetValueOrDefault(name) ?? (PathsByName.Value[name] = $"Effect/{name}");
}
