namespace Pip.Engine;

public sealed class Button : Widget
{
    /// <summary>The picture that stands for the button, to be greyed or tinted. Left out, it is the first on the button or below.</summary>
    public Image? TargetImage
    {
        get => field ?? GetComponentInChildren<Image>(includeInactive: true);
        set;
    }

    public Listeners Clicked => field ??= new(this);

    private protected override void OnTap() => Clicked.Invoke();
}
