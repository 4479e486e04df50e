namespace Zolm.Logic.Ui;

/// <summary>Keeps a screen element over an object of the battlefield.</summary>
public sealed class UIObjectPosTrackByWorldObjectCtrl : Component
{
    public Transform? trackPosTransform;

    /// <summary>The camera that sees the tracked object; without one, that of the screens.</summary>
    public Camera? WorldCamera;

    protected override void OnLateUpdate()
    {
        if (trackPosTransform == null) return;
        var screenCamera = UIManager.Instance.camera;
        var point = (WorldCamera.OrNull() ?? screenCamera).WorldToScreenPoint(trackPosTransform.Position);
        Transform.Position = screenCamera.ScreenToWorldPoint(point) with { Z = Transform.Position.Z };
    }
}
