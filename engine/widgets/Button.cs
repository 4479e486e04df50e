namespace Pip.Engine;

public sealed class Button : Widget
{
    public Listeners Clicked => field ??= new(this);

    private protected override void OnTap() => Clicked.Invoke();
}
