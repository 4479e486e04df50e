namespace Velk.Util;

/// <summary>Empties scene nodes, from the last child to the first.</summary>
public static partial class HSceneUtil
{
    public static void DestroyImmediateChilds(Transform parent)
    {
        foreach (var child in parent.Children.Reverse()) child.SceneObject.DestroyNow();
    }
}
