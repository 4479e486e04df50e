namespace Velk.UI;

public sealed partial class UIManager
{
    /// <inheritdoc cref="UIPanelLogic.InvokeMethod"/>
    public static void InvokeMethod(string windowName, string methodName, object? value)
    {
        if (Instance.GetUILogicScript(windowName) is { } logic) logic.InvokeMethod(methodName, value);
        else LogUtil.Error("Failed to invoke ui logic script method, error : there is no UI named {0}", windowName);
    }

    public static void InvokeMethod<T>(string methodName, object? value = null) where T : UIPanelLogic =>
        InvokeMethod(typeof(T).Name, methodName, value);
}
