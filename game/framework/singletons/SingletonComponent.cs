namespace Velk.Util;

/// <summary>The base of a component that exists once in a game: found in the scene or made on first use. Main thread only.</summary>
public abstract class SingletonComponent<T> : ComponentBase where T : SingletonComponent<T>, new()
{
    static readonly PerWorld<T?> Kept = new();

    public static T Instance
    {
        get
        {
            ref var instance = ref Kept.Value;

            // A destroy hook that takes leave of a service which has gone before it must not bring that service back.
            var isUsable = instance is not null && (!instance.IsDestroyed || World.Current.IsQuitting);
            return isUsable ? instance! : instance = SingletonObjectHelper.NewSingleton<T>();
        }
    }
}
