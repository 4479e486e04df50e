namespace Zolm.UI;

/// <summary>A bar of tabs of which one is selected. Until the first choice they look as the template has them.</summary>
public sealed class ActiveUnactiveButtonGroup : Component
{
    readonly List<ActiveUnactiveButton> buttons = [];
    ActiveUnactiveButton? selected;

    public ActiveUnactiveButton? Select
    {
        get => selected;
        set => UpdateBySelect(value);
    }

    public void AddActiveButton(ActiveUnactiveButton button)
    {
        if (!buttons.Contains(button)) buttons.Add(button);
    }

    public void UpdateBySelect(ActiveUnactiveButton? sel)
    {
        if (sel == selected) return;
        // By index: a page that is shown may wake further tabs of this group.
        for (var i = 0; i < buttons.Count; i++)
        {
            if (buttons[i] == sel) buttons[i].OnActive();
            else buttons[i].OnUnActive();
        }
        selected = sel;
    }

    /// <summary>Selects the last tab whose object bears the name.</summary>
    public void UpdateBySelect(string name)
    {
        if (buttons.FindLast(button => button.Name == name) is { } tab) UpdateBySelect(tab);
        else EngineLog.Error($"Bug: not found expected button by name: {name}");
    }
}
