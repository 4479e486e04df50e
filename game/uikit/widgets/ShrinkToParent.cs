namespace Zolm.Logic.Ui;

/// <summary>Scales a row of icons and words down as a whole when it is wider than its parent.</summary>
public sealed class ShrinkToParent : Component
{
    bool isFresh;

    protected override void OnEnable() => isFresh = true;

    protected override void OnLateUpdate()
    {
        // Layout would follow later in the frame, and the row would stick out until the next.
        if (isFresh) Layout.Rebuild(Transform);
        isFresh = false;
        var room = Transform.Parent!.Width;
        var scale = room > 0 && Transform.Width > room ? room / Transform.Width : 1;
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
