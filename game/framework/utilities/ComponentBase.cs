using System.Reflection;

namespace Velk.Util;

/// <summary>The base of the components that hear the event bus.</summary>
public abstract partial class ComponentBase : Component
{
    HashSet<(string, MethodInfo)>? heard;

    /// <summary>Hears an event of the bus until this component is destroyed or its panel closed. Once is enough.</summary>
    protected void Listen(string eventType, EventCallback handler)
    {
        if (!IsFirst(eventType, handler)) return;
        void Hear(EventData data)
        {
            if (!IsInClosedPanel) handler(data);
        }
        EventManager.AddListener(eventType, Hear);
        UndoOnDestroy(() => EventManager.RemoveListener(eventType, Hear));
    }

    // Each visit makes a lambda anew, but its method stays the same.
    bool IsFirst(string heardOf, Delegate handler)
    {
        var isFirst = (heard ??= []).Add((heardOf, handler.Method));
        if (!isFirst) EngineLog.Error($"{GetType().Name} on {SceneObject.Path} already listens to {heardOf}: do so in OnWake");
        return isFirst;
    }

    // Asked anew each time, as a pool takes parts out of panels that close.
    bool IsInClosedPanel => GetComponentInParent<UILogic>() is { IsClosed: true };
}
