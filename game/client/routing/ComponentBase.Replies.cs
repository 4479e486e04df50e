using Google.Protobuf;

namespace Velk.Util;

public abstract partial class ComponentBase
{
    /// <summary>Hears every reply or push of a type until this component is destroyed or its panel closed.</summary>
    protected void Listen<T>(Action<T> handler) where T : IMessage
    {
        if (!IsFirst(typeof(T).Name, handler)) return;
        void Hear(T message)
        {
            if (!IsInClosedPanel) handler(message);
        }
        ZolmDataResponse.AddCallback<T>(Hear);
        UndoOnDestroy(() => ZolmDataResponse.RemoveCallback<T>(Hear));
    }
}
