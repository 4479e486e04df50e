namespace Zolm.Logic.Ui;

/// <summary>Gives the click sound to a button whose deed stands in the template.</summary>
public sealed class TapSound : Component
{
    protected override void OnWake() => GetComponent<Button>()?.OnTap(() => { });
}
