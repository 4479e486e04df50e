namespace Zolm.Logic.Ui;

/// <summary>Hides its object in local play: for the way to something that only a real server can do.</summary>
public sealed class OnlyOnline : Component
{
    protected override void OnStart() => SceneObject.SetActive(!NetClientManager.Instance.IsLocalPlay);
}
