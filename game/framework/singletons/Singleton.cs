namespace Velk.Util;

/// <summary>The base of a plain object that exists once in a game. It is made on first use, from any thread.</summary>
public abstract class Singleton<T> where T : class, new()
{
    public static T Instance => World.Current.Of<T>();
}
