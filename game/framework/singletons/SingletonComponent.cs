namespace Velk.Util;

/// <summary>The base of a component that exists once: found in the scene or made on first use. Main thread only.</summary>
public abstract class SingletonComponent<T> : ComponentBase where T : SingletonComponent<T>, new()
{
    static T? instance;

    public static T Instance
    {
        get
        {
            // A destroy hook that takes leave of a service which has gone before it must not bring that service back.
            var isUsable = instance is not null && (!instance.IsDestroyed || World.Current.IsQuitting);
            return isUsable ? instance! : instance = SingletonObjectHelper.NewSingleton<T>();
        }
    }
}
