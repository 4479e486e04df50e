using System.Diagnostics.CodeAnalysis;

namespace Pip.Engine;

/// <summary>
/// A scene object, a component or an asset. Once destroyed it equals null, and using it does no harm.
/// The language's <c>?.</c>, <c>??</c> and <c>is</c> don't see that: use <c>== null</c> or <see cref="Alive.OrNull"/>.
/// </summary>
public abstract class EngineObject
{
    static int lastId;

    public virtual string Name { get; set; } = "";

    public int InstanceId { get; } = Interlocked.Increment(ref lastId);

    public bool IsDestroyed { get; private protected set; }

    /// <summary>Destroys this at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsDestroyed) World.Current.DestroyAtEndOfFrame(this);
    }

    public virtual void DestroyNow() => IsDestroyed = true;

    public static bool operator ==(EngineObject? a, EngineObject? b) => ReferenceEquals(a.OrNull(), b.OrNull());

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    // Collections keep telling destroyed objects apart, so that they can still be removed.
    public sealed override bool Equals([NotNullWhen(true)] object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => InstanceId;

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class Alive
{
    /// <summary>A true null in place of something destroyed.</summary>
    public static T? OrNull<T>(this T? target) where T : EngineObject => target is { IsDestroyed: false } ? target : null;
}
