using Google.Protobuf;

namespace Velk.Util;

public abstract partial class ComponentBase
{
    /// <summary>Hears every reply or push of a type until this component is destroyed.</summary>
    protected void Listen<T>(Action<T> handler) where T : IMessage
    {
        ZolmDataResponse.AddCallback(handler);
        UndoOnDestroy(() => ZolmDataResponse.RemoveCallback(handler));
    }
}
