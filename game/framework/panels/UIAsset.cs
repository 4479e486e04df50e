namespace Velk.UI;

public enum UIAssetState
{
    UnInitialized = 0,
    Loading = 1,
    ReadyToUse = 2,
    Destroy = 3,
    Error = 4,
}

public abstract partial class UIAssetBase(string name)
{
    /// <summary>The panel's class name without its namespace.</summary>
    public string Name { get; } = name;

    public UIAssetState State { get; internal set; }
}

/// <summary>What the <see cref="UIManager"/> knows of one panel.</summary>
public sealed class UIAsset(string name) : UIAssetBase(name)
{
    /// <summary>Holds the template. It is never released, so a panel's second opening needs no load.</summary>
    public AssetLoader? AssetLoader { get; internal set; }

    public SceneObject? UISceneObjectInstance
    {
        get => field.OrNull();
        internal set;
    }

    public UILogic? LogicScript
    {
        get => field.OrNull();
        internal set;
    }

    public string UITemplate => $"ui/{Name}/{Name}";

    /// <summary>Destroys the instance at the end of the frame.</summary>
    public void Unload()
    {
        LogicScript?.IsClosed = true;
        UISceneObjectInstance?.Destroy();
        UISceneObjectInstance = null;
        LogicScript = null;
        State = UIAssetState.Destroy;
    }
}
