namespace SpriteAvatar;

/// <summary>A character that does one named action at a time, facing some angle. It follows its fields in its next frame.</summary>
public abstract class Avatara : Component
{
    /// <summary>Hears once of each action that has played to its end.</summary>
    public Action<string>? sActionComplete;

    public bool isPlaying = true;
    public float speed = 1;
    public float angle;
    public string action = "";

    bool wasPlaying = true;

    protected bool HasSentCompletion { get; set; }

    public virtual void Pause() => isPlaying = wasPlaying = false;

    public virtual void Resume() => isPlaying = wasPlaying = true;

    public virtual void OnActionComplete(string completed)
    {
        if (HasSentCompletion) return;
        HasSentCompletion = true;
        sActionComplete?.Invoke(completed);
    }

    protected override void OnUpdate()
    {
        if (isPlaying == wasPlaying) return;
        if (isPlaying) Resume();
        else Pause();
    }
}
