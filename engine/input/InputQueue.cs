namespace Pip.Engine;

/// <summary>The one way in for the window, tests and tools. What is queued is handed out, in order, at the start of a frame.</summary>
public sealed class InputQueue
{
    // More than a hand presses while the screen stands still. Those of a mouse gone wild would keep the game busy, and deaf, for long.
    const int MostWaitingPresses = 8;

    readonly Queue<Entry> entries = [];
    readonly List<Key> keysOfFrame = [];

    enum Kind
    {
        Move,
        Press,
        Release,
        Lose,
        Wheel,
        Key,
        Type,
        Compose,
    }

    /// <summary>What the keys go to.</summary>
    public ITextReceiver? Focus { get; set; }

    /// <summary>Where text is being typed, in screen points: the host shows the system's input method there.</summary>
    public Rect? TextArea => Focus?.TextArea;

    /// <summary>Whatever happens now does so at the player's wish.</summary>
    public bool IsBeingAnswered { get; private set; }

    internal PointerRouter Pointer { get; } = new();

    /// <summary>Whether the key was pressed in this frame.</summary>
    public bool WentDown(Key key) => keysOfFrame.Contains(key);

    public void MovePointer(Vector2 screen) => entries.Enqueue(new Entry(Kind.Move, screen));

    public void PressPointer(Vector2 screen)
    {
        // Without its press, a release does nothing.
        if (entries.Count(entry => entry.Kind == Kind.Press) < MostWaitingPresses)
            entries.Enqueue(new Entry(Kind.Press, screen));
    }

    public void ReleasePointer(Vector2 screen) => entries.Enqueue(new Entry(Kind.Release, screen));

    /// <summary>The window no longer hears the pointer: a press ends without a click.</summary>
    public void LosePointer() => entries.Enqueue(new Entry(Kind.Lose));

    /// <summary>Positive notches ask for what lies above, or to the right.</summary>
    public void TurnWheel(Vector2 notches) => entries.Enqueue(new Entry(Kind.Wheel, notches));

    public void PressKey(Key key, KeyModifiers modifiers = KeyModifiers.None) =>
        entries.Enqueue(new Entry(Kind.Key, Key: key, Modifiers: modifiers));

    public void Type(string text) => entries.Enqueue(new Entry(Kind.Type, Text: text));

    /// <summary>What the input method shows before the player has chosen; empty when that ends.</summary>
    public void Compose(string text) => entries.Enqueue(new Entry(Kind.Compose, Text: text));

    internal void Dispatch()
    {
        IsBeingAnswered = true;
        Pointer.BeginFrame();
        keysOfFrame.Clear();

        // A press or a release ends the frame's share. So code that polls sees even the quickest tap as held for a frame,
        // and a second tap never lands on what the first has closed.
        while (!Pointer.WentDown && !Pointer.WentUp && entries.TryDequeue(out var entry))
        {
            try
            {
                Deliver(entry);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, $"Input ({entry.Kind})");
            }
        }
        Pointer.RefreshHover();
        IsBeingAnswered = false;
    }

    void Deliver(Entry entry)
    {
        if (entry.Kind == Kind.Key) keysOfFrame.Add(entry.Key);
        switch (entry.Kind)
        {
            case Kind.Move: Pointer.Move(entry.Vector); break;
            case Kind.Press: Pointer.Press(entry.Vector); break;
            case Kind.Release: Pointer.Release(entry.Vector); break;
            case Kind.Lose: Pointer.Lose(); break;
            case Kind.Wheel: Pointer.TurnWheel(entry.Vector); break;
            case Kind.Key: Focus?.OnKey(entry.Key, entry.Modifiers); break;
            case Kind.Type: Focus?.OnTyped(entry.Text); break;
            case Kind.Compose: Focus?.OnComposing(entry.Text); break;
        }
    }

    readonly record struct Entry(
        Kind Kind, Vector2 Vector = default, Key Key = default, KeyModifiers Modifiers = default, string Text = "");
}
