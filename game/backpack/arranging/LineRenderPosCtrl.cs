namespace ScriptsGame.Util;

/// <summary>Keeps the line of its object between two points, or between two objects for as long as both exist.</summary>
public sealed partial class LineRenderPosCtrl : Component
{
    public SceneObject? trackFirstGo;
    public SceneObject? trackLastGo;

    bool isTracking;

    Vector3[] Ends => GetComponent<LineRenderer>()!.Points;

    public void UpdatePos(Vector3 firstPos, Vector3 lastPos) => (Ends[0], Ends[1]) = (firstPos, lastPos);

    public void SetTrackFirstAndLastSceneObject(SceneObject firstGo, SceneObject lastGo)
    {
        (trackFirstGo, trackLastGo, isTracking) = (firstGo, lastGo, true);
        Follow();
    }

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        if (trackFirstGo != null && trackLastGo != null) UpdatePos(trackFirstGo.Transform.Position, trackLastGo.Transform.Position);
        else if (isTracking) SceneObject.SetActive(false);
    }
}
