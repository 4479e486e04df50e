namespace Pip.Engine;

/// <summary>One line that the player types, with the system's input method. <see cref="InputFieldView"/> shows it.</summary>
public sealed class InputField : Widget, IDragHandler, ITextReceiver
{
    /// <summary>Aligned to the left. Below a <see cref="RectClip"/>, a long text slides to keep the caret in view.</summary>
    public Label TextLabel = null!;

    /// <summary>Shown while there is no text.</summary>
    public SceneObject? Placeholder;

    /// <summary>A thin picture that is moved along the text, and blinks.</summary>
    public Transform? Caret;

    /// <summary>A picture that is stretched behind the selected text.</summary>
    public Transform? Selection;

    /// <summary>In whole characters; 0 is no limit.</summary>
    public int CharacterLimit;

    readonly EditedLine line = new();
    string composition = "";

    /// <summary>Hears every change, by the player or by code.</summary>
    public Listeners<string> Changed => field ??= new(this);

    /// <summary>Hears the text when the player presses Enter.</summary>
    public Listeners<string> Submitted => field ??= new(this);

    public string Text
    {
        get => line.Text;
        set
        {
            line.SelectAll();
            Replace(value ?? "");
        }
    }

    public bool IsFocused => ReferenceEquals(World.Current.Input.Focus, this);

    Rect ITextReceiver.TextArea =>
        Camera.Main is { } camera ? Transform.Rect.Transformed(Projection.Flatten(Transform.LocalToWorld, camera.WorldToScreen)) : default;

    InputFieldView View => field ??= new(this, line);

    public void Focus()
    {
        if (IsRunning && Interactable) World.Current.Input.Focus = this;
    }

    public void Unfocus()
    {
        if (IsFocused) World.Current.Input.Focus = null;
        composition = "";
    }

    void ITextReceiver.OnKey(Key key, KeyModifiers modifiers)
    {
        // While the input method composes, the keys are its own.
        if (composition != "") return;
        if (modifiers.HasFlag(KeyModifiers.Command)) RunCommand(key);
        Edit(key, modifiers.HasFlag(KeyModifiers.Shift));
    }

    void ITextReceiver.OnTyped(string text)
    {
        composition = "";
        Replace(text);
    }

    void ITextReceiver.OnComposing(string text) => composition = text;

    void ITextReceiver.OnPressAnywhere(Transform? pressed)
    {
        if (pressed?.IsWithin(Transform) != true) Unfocus();
    }

    bool IDragHandler.WantsDrag(PointerEvent pointer) => Interactable && Math.Abs(pointer.Delta.X) >= Math.Abs(pointer.Delta.Y);

    void IDragHandler.OnDrag(PointerEvent pointer) => MoveCaretTo(pointer, select: true);

    protected override void OnLateUpdate()
    {
        if (!Interactable || !IsFocused) Unfocus();
        View.Show(composition);
    }

    protected override void OnDisable() => Unfocus();

    private protected override void OnPress(PointerEvent pointer)
    {
        Focus();
        MoveCaretTo(pointer, select: false);
    }

    void MoveCaretTo(PointerEvent pointer, bool select)
    {
        if (composition == "") line.MoveTo(TextLabel.IndexAt(pointer.PointIn(TextLabel.Transform)), select);
    }

    void RunCommand(Key key)
    {
        if (key is Key.A) line.SelectAll();
        if (key is Key.C or Key.X && line.HasSelection) Platform.Current.Clipboard = line.Selected;
        if (key is Key.X) Replace("");
        if (key is Key.V) Replace(Platform.Current.Clipboard);
    }

    void Edit(Key key, bool select)
    {
        switch (key)
        {
            case Key.Left: line.MoveLeft(select); break;
            case Key.Right: line.MoveRight(select); break;
            case Key.Home: line.MoveTo(0, select); break;
            case Key.End: line.MoveTo(Text.Length, select); break;
            case Key.Escape: Unfocus(); break;
            case Key.Backspace or Key.Delete:
                if (!line.HasSelection) Edit(key == Key.Backspace ? Key.Left : Key.Right, select: true);
                Replace("");
                break;
            case Key.Enter:
                Unfocus();
                Submitted.Invoke(Text);
                break;
        }
    }

    void Replace(string text)
    {
        var before = Text;
        line.Replace(text, CharacterLimit);
        if (Text != before) Changed.Invoke(Text);
    }
}
