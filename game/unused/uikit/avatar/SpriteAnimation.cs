namespace SpriteAvatar;

/// <summary>Plays a clip on its object's image, or else on its sprite renderer: at most one picture a frame.</summary>
public sealed class SpriteAnimation : Component
{
    public SpriteAnimationClip? clip;
    public float frameTime = .083333f;
    public bool playOnAwake = true;

    float sinceFrame;

    public bool IsPlaying { get; private set; }

    public bool isComplete { get; private set; }

    public int currentFrame { get; private set; } = -1;

    /// <summary>A looping clip goes on where it is; any other begins anew.</summary>
    public void Play()
    {
        (IsPlaying, isComplete) = (true, false);
        if (clip is not { loop: true }) Rewind();
    }

    public void Synchronous()
    {
        (currentFrame, sinceFrame) = (0, 0);
        if (clip is { frames: [var first, ..] }) Show(first);
    }

    public void ClearData()
    {
        (clip, IsPlaying, isComplete) = (null, false, true);
        Show(null);
    }

    public void ResetData() => (isComplete, IsPlaying, currentFrame, sinceFrame) = (false, false, 0, 0);

    protected override void OnStart()
    {
        if (!playOnAwake) return;
        Rewind();
        Play();
    }

    protected override void OnUpdate()
    {
        if (clip is not { frames: [_, ..] frames }) Show(null);
        else if (IsPlaying && (sinceFrame += Time.DeltaTime) >= frameTime)
        {
            sinceFrame = 0;
            if (++currentFrame < frames.Count) Show(frames[currentFrame]);
            else if (clip.loop) Synchronous();
            else (IsPlaying, isComplete) = (false, true);
        }
    }

    void Rewind() => (currentFrame, sinceFrame) = (-1, frameTime);

    void Show(Sprite? frame)
    {
        if (GetComponent<Image>() is { } image) image.Sprite = frame;
        else GetComponent<SpriteRenderer>()?.Sprite = frame;
    }
}
