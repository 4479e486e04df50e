namespace Zolm.Logic.Ui.Battle.Skill;

/// <summary>Shows pictures in turn on its object's sprite, on game time, from each activation.</summary>
public sealed class EffectSpriteFrameAnimation : Component
{
    public Sprite[] frames = [];
    public bool loop;

    /// <summary>Frames a second.</summary>
    public int totalFrames = 30;

    SpriteRenderer? renderer;
    int currentFrame = -1;
    float currentTime;

    public bool IsPlaying { get; private set; }

    /// <summary>It has played through, and keeps its last picture.</summary>
    public bool isComplete { get; private set; }

    float FrameSeconds => 1f / totalFrames;

    /// <summary>A loop goes on where it was; anything else begins again.</summary>
    public void Play()
    {
        (IsPlaying, isComplete) = (true, false);
        if (!loop || frames is []) (currentFrame, currentTime) = (-1, FrameSeconds);
    }

    public void ResetData()
    {
        Synchronous();
        IsPlaying = isComplete = false;
    }

    public void Synchronous() => (currentFrame, currentTime) = (0, 0);

    protected override void OnWake() => renderer = GetComponent<SpriteRenderer>();

    protected override void OnEnable()
    {
        (currentFrame, currentTime, IsPlaying, isComplete) = (-1, FrameSeconds, true, false);
        OnUpdate();
    }

    protected override void OnDisable() => ResetData();

    protected override void OnUpdate()
    {
        if (frames is []) renderer?.Sprite = null;
        if (frames is [] || !IsPlaying || (currentTime += Time.DeltaTime) < FrameSeconds) return;
        currentTime = 0;
        if (++currentFrame >= frames.Length && loop) currentFrame = 0;
        if (currentFrame < frames.Length) renderer?.Sprite = frames[currentFrame];
        else (IsPlaying, isComplete) = (false, true);
    }
}
