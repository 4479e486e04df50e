namespace Pip.Engine;

/// <summary>One choice out of a list that a tap unfolds.</summary>
public sealed class Dropdown : Widget
{
    /// <summary>Shows the chosen option.</summary>
    public Label Caption = null!;

    /// <summary>Hidden until the drop-down is opened, and then drawn over everything.</summary>
    public SceneObject List = null!;

    /// <summary>A hidden row inside the list, with a label. It is copied for each option.</summary>
    public Toggle Option = null!;

    // What lives only while the list is open.
    readonly List<SceneObject> unfolded = [];
    int chosen;

    /// <summary>Hears every change, by the player or by code.</summary>
    public Listeners<int> Changed => field ??= new(this);

    public string[] Options
    {
        get;
        set
        {
            field = value;
            if (IsRunning) Close();
        }
    } = [];

    /// <summary>The index of the chosen option.</summary>
    public int Value
    {
        get => Math.Clamp(chosen, 0, Math.Max(Options.Length - 1, 0));
        set
        {
            var before = Value;
            SetSilently(value);
            if (Value != before) Changed.Invoke(Value);
        }
    }

    public bool IsOpen => unfolded.Count > 0;

    /// <summary>Chooses without telling the listeners.</summary>
    public void SetSilently(int index)
    {
        chosen = index;
        if (IsRunning) Close();
    }

    protected override void OnEnable() => Close();

    private protected override void OnTap()
    {
        // The list's own background passes its taps up to here.
        if (IsOpen) Close();
        else Open();
    }

    void Open()
    {
        // A tap beside the list closes it, and reaches nothing else.
        var beside = new SceneObject("Beside", List.Transform.Parent);
        beside.Transform.Size = 100 * Screen.CanvasSize;
        beside.AddComponent<LayoutElement>().Ignore = true;
        beside.AddComponent<Button>().Clicked.Add(Close);
        unfolded.Add(beside);
        Raise(beside, short.MaxValue - 1);
        Raise(List, short.MaxValue);

        foreach (var (index, text) in Options.Index())
        {
            var row = Option.CopyTo(Option.Transform.Parent, $"{Option.Name}{index}");
            row.GetComponentInChildren<Label>(includeInactive: true)?.Text = text;
            row.SetSilently(index == Value);
            row.Changed.Add(_ => Value = index);
            row.SceneObject.SetActive(true);
            unfolded.Add(row.SceneObject);
        }
        List.SetActive(true);
    }

    void Close()
    {
        foreach (var part in unfolded)
        {
            part.SetActive(false);
            part.Destroy();
        }
        unfolded.Clear();
        List.SetActive(false);
        Caption.Text = Options.Length > 0 ? Options[Value] : "";
    }

    static void Raise(SceneObject part, int order)
    {
        var canvas = part.GetOrAddComponent<Canvas>();
        (canvas.OverrideSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, SortingLayer.UIEffectOnly, order);
    }
}
