namespace SpriteAvatar;

/// <summary>Keeps a sprite leaning towards a view from above, or turned to the camera; flipped, it shows its mirror image.</summary>
public sealed class Isometric : Component
{
    public static readonly Vector3 defaultRotation = new(45, 0, 0);
    public static readonly Vector3 flipRotation = new(-45, 180, 0);

    public bool noRotation;
    public bool flip;
    public bool faceCamera;

    protected override void OnUpdate()
    {
        if (noRotation) return;
        Transform.Angles = faceCamera ? Camera.Main!.Transform.Angles : flip ? flipRotation : defaultRotation;
        if (faceCamera && flip) Transform.Rotate(new Vector3(0, 180, 0));
    }
}
