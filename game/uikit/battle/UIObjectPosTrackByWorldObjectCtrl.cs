namespace Zolm.Logic.Ui;

/// <summary>Keeps a screen element over an object of the battlefield.</summary>
public sealed class UIObjectPosTrackByWorldObjectCtrl : Component
{
    public Transform? trackPosTransform;

    protected override void OnLateUpdate()
    {
        if (trackPosTransform != null) Transform.Position = BWar.ToUIWorldPos(trackPosTransform.Position) with { Z = Transform.Position.Z };
    }
}
