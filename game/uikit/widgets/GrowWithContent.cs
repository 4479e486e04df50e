namespace Zolm.Logic.Ui;

/// <summary>Makes a scrolling column as high as its content, so that it scrolls only beyond a greatest height.</summary>
public sealed class GrowWithContent : Component
{
    public ScrollView View = null!;
    public float MinHeight;
    public float MaxHeight = 800;

    bool isFresh;

    protected override void OnEnable() => isFresh = true;

    protected override void OnLateUpdate()
    {
        // Layout would follow later in the frame, and the window around the column would jump in the next.
        if (isFresh) Layout.Rebuild(Transform);
        isFresh = false;
        View.Vertical = View.Content.Height > MaxHeight;
        Transform.Height = Math.Clamp(View.Content.Height, MinHeight, MaxHeight);
    }
}
