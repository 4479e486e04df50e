/// <summary>Shows pictures in turn. It follows the game's clock, so that all with the same pictures show the same one.</summary>
public sealed class ImageSequenceAnimator : Component
{
    public Image imageToAnimate = null!;
    public Sprite[] sprites = [];
    public float timeBetweenFrames = .1f;

    float timer;

    protected override void OnUpdate()
    {
        if ((timer += Time.DeltaTime) <= timeBetweenFrames || sprites.Length == 0) return;
        imageToAnimate.Sprite = sprites[(int)(Time.GameTime / timeBetweenFrames) % sprites.Length];
        timer = 0;
    }
}
