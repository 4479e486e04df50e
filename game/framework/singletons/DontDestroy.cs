namespace Velk.Util;

/// <summary>Keeps its object across scene loads.</summary>
[Offered]
public sealed class DontDestroy : Component
{
    protected override void OnStart() => SceneObject.KeepAcrossScenes();
}
