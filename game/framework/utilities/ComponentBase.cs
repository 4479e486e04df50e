namespace Velk.Util;

/// <summary>A component with its own parts at hand.</summary>
public abstract class ComponentBase : Component
{
    public Transform CachedTransform => Transform;

    public SceneObject CachedSceneObject => SceneObject;
}
