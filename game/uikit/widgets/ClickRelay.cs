namespace Zolm.Logic.Ui;

/// <summary>Lets a tap on this object's button count as a tap on another, as a window's backdrop stands in for its close button.</summary>
public sealed class ClickRelay : Component
{
    public Button Target = null!;

    protected override void OnWake() => GetComponent<Button>()?.Clicked.Add(() =>
    {
        if (Target is { IsRunning: true, Interactable: true }) Target.Clicked.Invoke();
    });
}
