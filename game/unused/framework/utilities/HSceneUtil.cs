namespace Velk.Util;

public static partial class HSceneUtil
{
    public static void DestroyChildsUnderPath(string parentPath)
    {
        if (SceneObject.Find(parentPath) is not { } parent) return;
        EngineLog.Info($"Destroy objects under path: {parentPath}");
        DestoryChilds(parent);
    }

    public static void DestoryChilds(SceneObject go) => DestroyChilds(go.Transform);

    /// <summary>Takes effect at the end of the frame.</summary>
    public static void DestroyChilds(Transform parent)
    {
        foreach (var child in parent.Children.Reverse()) child.SceneObject.Destroy();
    }

    public static void DestroyImmediateChilds(SceneObject go) => DestroyImmediateChilds(go.Transform);
}
