namespace Pip.Engine;

/// <summary>Shows pictures in turn on the image or sprite renderer of its own object, from the first each time it is enabled.</summary>
public sealed class FrameAnimation : Component
{
    Image? image;
    SpriteRenderer? renderer;
    double elapsed;

    public Sprite[] Frames { get; set; } = [];

    public float FramesPerSecond { get; set; } = 12;

    /// <summary>Without it the last picture stays.</summary>
    public bool Loop { get; set; } = true;

    protected override void OnEnable()
    {
        (image, renderer, elapsed) = (GetComponent<Image>(), GetComponent<SpriteRenderer>(), 0);
        Show();
    }

    protected override void OnUpdate()
    {
        elapsed += Time.DeltaTime;
        Show();
    }

    void Show()
    {
        if (Frames.Length == 0) return;
        var index = (int)(elapsed * FramesPerSecond);
        var frame = Frames[Loop ? index % Frames.Length : Math.Min(index, Frames.Length - 1)];
        image?.Sprite = frame;
        renderer?.Sprite = frame;
    }
}
