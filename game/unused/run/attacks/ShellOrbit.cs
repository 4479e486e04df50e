namespace Zolm.Logic.Ui.Battle;

public abstract partial class ShellOrbit
{
    public ShellOrbit SetTargetOffset(Vector3 offset)
    {
        targetOffset = offset;
        return this;
    }

    public ShellOrbit SetOnEndArg(object? argument)
    {
        endArg = argument;
        return this;
    }
}
