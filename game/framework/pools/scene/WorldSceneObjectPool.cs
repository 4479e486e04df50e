namespace Velk.Pool;

/// <summary>The pool of effects, projectiles and all else that lives in the world.</summary>
public sealed class WorldSceneObjectPool : Singleton<WorldSceneObjectPool>
{
    public SceneObjectPool pool { get; } = new(nameof(WorldSceneObjectPool));
}
