namespace Pip.Engine;

/// <summary>The keys that edit text, and F4. Letters count only with <see cref="KeyModifiers.Command"/>; typing arrives as text.</summary>
public enum Key
{
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End,
    Enter,
    Escape,
    A,
    C,
    V,
    X,
    F4,
}

[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,

    /// <summary>The key that the system uses for copying and pasting.</summary>
    Command = 2,
}

/// <summary>Something that can hold the <see cref="InputQueue.Focus"/>.</summary>
public interface ITextReceiver
{
    /// <summary>In screen points.</summary>
    Rect TextArea { get; }

    void OnKey(Key key, KeyModifiers modifiers);

    void OnTyped(string text);

    void OnComposing(string text);

    /// <summary>The pointer went down on something, or on nothing; heard before that thing hears it.</summary>
    void OnPressAnywhere(Transform? pressed);
}
