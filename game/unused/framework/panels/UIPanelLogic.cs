namespace Velk.UI;

public abstract partial class UIPanelLogic
{
    /// <summary>Calls what the panel has published under the name.</summary>
    public override void InvokeMethod(string methodName, object? value)
    {
        if (PublishedMethod(methodName) is { } method) method(value);
        else LogUtil.Error("{0} on process message error : there is no method named {1}", Name, methodName);
    }

    /// <summary>What may be called by name; nothing, unless a panel says so.</summary>
    protected virtual Action<object?>? PublishedMethod(string methodName) => null;
}
