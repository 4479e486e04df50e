using System.Runtime.CompilerServices;

namespace Pip.Engine;

/// <summary>
/// What would be a static field in a program with one game. Each world has a value of its own, made when it is first asked for, from any
/// thread, and gone with the world.
/// </summary>
public sealed class PerWorld<T>(Func<T> make)
{
    readonly int slot = World.NewSlot();

    /// <summary>For a first value that can't change itself; worlds would share it.</summary>
    public PerWorld(T first) : this(() => first)
    { }

    public PerWorld() : this(() => default!)
    { }

    /// <summary>The current world's.</summary>
    public ref T Value => ref Unsafe.As<Holder>(World.Current.Owned(slot) ?? Make()).Value;

    object Make() => World.Current.MakeOwned(slot, () => new Holder { Value = make() });

    sealed class Holder
    {
        public required T Value;
    }
}
