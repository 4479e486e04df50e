/// <summary>Shows pictures in turn. It follows the game's clock, so that all with the same pictures show the same one.</summary>
public sealed class ImageSequenceAnimator : Component
{
    public Image imageToAnimate = null!;
    public Sprite[] sprites = [];
    public float timeBetweenFrames = .1f;

    protected override void OnUpdate()
    {
        if (sprites.Length > 0) imageToAnimate.Sprite = sprites[(int)(Time.GameTime / timeBetweenFrames) % sprites.Length];
    }
}
