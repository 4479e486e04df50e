using System.Reflection;

namespace Velk.UI;

public abstract partial class UIPanelLogic
{
    /// <summary>Calls a method of the panel's class, private or not, with the value if there is one.</summary>
    public override void InvokeMethod(string methodName, object? value)
    {
        object[] arguments = value == null ? [] : [value];
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        if (GetType().GetMethod(methodName, Any, Type.GetTypeArray(arguments)) is { } method) method.Invoke(this, arguments);
        else LogUtil.Error("{0} on process message error : there is no method named {1}", Name, methodName);
    }
}
