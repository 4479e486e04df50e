namespace Velk.Util;

/// <summary>Finds the scene objects that are named after a class.</summary>
public static partial class SingletonObjectHelper
{
    /// <summary>The component on the active object that bears its class's name; what is missing is made. It survives scene loads.</summary>
    public static T NewSingleton<T>() where T : Component, new()
    {
        var host = SceneObject.Find(typeof(T).Name);

        // A screen may well call a part of itself "Timer", and a service that moved in there would go when the screen does.
        if (host == null || (host.Transform.Parent != null && host.GetComponent<T>() == null)) host = new SceneObject(typeof(T).Name);
        host.KeepAcrossScenes();
        return host.GetOrAddComponent<T>();
    }
}
