namespace Pip.Engine;

/// <summary>Those who hear a widget, in the order in which they came. One that throws is logged, and the others still hear.</summary>
public abstract class ListenerList<TListener>(Component widget) where TListener : Delegate
{
    // Replaced, never changed, so that a listener may add and remove listeners.
    TListener[] listeners = [];

    public void Add(TListener listener) => listeners = [.. listeners, listener];

    public void Remove(TListener listener) => listeners = Array.FindAll(listeners, other => !other.Equals(listener));

    public void RemoveAll() => listeners = [];

    private protected void Tell<TValue>(TValue value, Action<TListener, TValue> call)
    {
        foreach (var listener in listeners)
        {
            try
            {
                call(listener, value);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, $"A listener of {widget.SceneObject.Path}");
            }
        }
    }
}

public sealed class Listeners(Component widget) : ListenerList<Action>(widget)
{
    public void Invoke() => Tell(0, static (listener, _) => listener());
}

public sealed class Listeners<T>(Component widget) : ListenerList<Action<T>>(widget)
{
    public void Invoke(T value) => Tell(value, static (listener, told) => listener(told));
}
