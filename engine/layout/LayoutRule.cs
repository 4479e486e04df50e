namespace Pip.Engine;

/// <summary>
/// A component that sizes or places rectangles. Each frame it compares the numbers that it depends on with those of its last layout,
/// so nothing has to tell it of a change, and none is ever missed.
/// </summary>
public abstract class LayoutRule : Component
{
    readonly List<double> inputs = [];
    int noted;
    bool hasChanged;

    /// <summary>Answers whether anything differs from the last time.</summary>
    internal bool NoteInputs()
    {
        (noted, hasChanged) = (0, false);
        Note(Transform.Size);
        NoteOwnInputs();
        hasChanged |= noted != inputs.Count;
        inputs.RemoveRange(noted, inputs.Count - noted);
        return hasChanged;
    }

    protected sealed override void OnEnable()
    {
        inputs.Clear();
        World.Current.LayoutRules.Add(this);
    }

    protected sealed override void OnDisable() => World.Current.LayoutRules.Remove(this);

    private protected abstract void NoteOwnInputs();

    private protected void Note(double input)
    {
        if (noted == inputs.Count) inputs.Add(double.PositiveInfinity);
        hasChanged |= !inputs[noted].Equals(input);
        inputs[noted++] = input;
    }

    private protected void Note(bool input) => Note(input ? 1 : 0);

    private protected void Note(Vector2 input)
    {
        Note(input.X);
        Note(input.Y);
    }

    private protected void NoteLabelOf(Transform target)
    {
        if (Layout.EnabledOn<Label>(target) is { } label) Note(new Vector2(label.PreferredWidth, label.PreferredHeight));
    }
}
