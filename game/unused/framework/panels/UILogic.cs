namespace Velk.UI;

public abstract partial class UILogic
{
    public bool IsVisible => CachedSceneObject.ActiveSelf;

    public void SetVisible(bool visible)
    {
        EngineLog.Info($"Set visible: {IsVisible}, {visible}");
        CachedSceneObject.SetActive(visible);
    }

    public abstract void InvokeMethod(string methodName, object? value);
}
