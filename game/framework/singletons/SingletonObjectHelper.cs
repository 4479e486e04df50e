namespace Velk.Util;

/// <summary>Finds the scene objects that are named after a class.</summary>
public static class SingletonObjectHelper
{
    const string AllRootObjectName = "_SceneObject";

    static readonly PerWorld<Dictionary<string, Transform?>> CachedNodes = new(() => []);

    /// <summary>The component on the active object that bears its class's name; what is missing is made. It survives scene loads.</summary>
    public static T NewSingleton<T>() where T : Component, new()
    {
        var host = SceneObject.Find(typeof(T).Name);

        // A screen may well call a part of itself "Timer", and a service that moved in there would go when the screen does.
        if (host == null || (host.Transform.Parent != null && host.GetComponent<T>() == null)) host = new SceneObject(typeof(T).Name);
        host.KeepAcrossScenes();
        return host.GetOrAddComponent<T>();
    }

    /// <summary>The node "_SceneObject/_ClassName", once it exists.</summary>
    [Offered]
    public static Transform? CachedSingletonTransform<T>()
    {
        var name = typeof(T).Name;
        return CachedNodes.Value.GetValueOrDefault(name).OrNull()
            ?? (CachedNodes.Value[name] = SceneObject.Find($"{AllRootObjectName}/_{name}")?.Transform);
    }
}
