/// <summary>Scales a background evenly, so that it covers all of its parent.</summary>
public sealed class FullScreenBgScaler : Component
{
    /// <summary>Goes by the own rectangle even where there is a picture to go by.</summary>
    public bool useRectWidthHeight;

    Vector2 imageSize;

    public void AutoScale()
    {
        if (imageSize.X <= 0) imageSize = !useRectWidthHeight && GetComponent<Image>()?.Sprite is { } sprite ? sprite.Size : Transform.Size;
        if (imageSize.X <= 0 || imageSize.Y <= 0 || Transform.Parent is not { } parent) return;
        var scale = new Vector3(Math.Max(parent.Width / imageSize.X, parent.Height / imageSize.Y));
        if (Transform.LocalScale != scale) Transform.LocalScale = scale;
    }

    protected override void OnEnable() => AutoScale();

    protected override void OnUpdate() => AutoScale();
}
