namespace Velk.Util;

public static partial class SingletonObjectHelper
{
    const string AllRootObjectName = "_SceneObject";

    static readonly PerWorld<Dictionary<string, Transform?>> CachedNodes = new(() => []);

    /// <summary>The node "_SceneObject/_ClassName", once it exists.</summary>
    public static Transform? CachedSingletonTransform<T>()
    {
        var name = typeof(T).Name;
        return CachedNodes.Value.GetValueOrDefault(name).OrNull()
            ?? (CachedNodes.Value[name] = SceneObject.Find($"{AllRootObjectName}/_{name}")?.Transform);
    }
}
