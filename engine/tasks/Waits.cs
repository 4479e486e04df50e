namespace Pip.Engine;

/// <summary>Something that a task can yield to go on once it is done: another task, a request, a load.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}

/// <summary>Waits for seconds of game time. It holds no progress, so tasks may share it.</summary>
public sealed record WaitForSeconds(float Seconds);

/// <summary>Waits until all late updates of this frame have run.</summary>
public sealed record WaitForEndOfFrame;

/// <summary>Waits for a condition, which is tested at once and then once a frame.</summary>
public sealed class WaitUntil(Func<bool> condition) : IWaitable
{
    public bool IsDone => condition();
}
