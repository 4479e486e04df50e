namespace Zolm.Logic.Ui;

public sealed partial class BezierArrow
{
    public void Forward()
    {
        speedForward = 0;
        Leave(StateType.Forward);
    }

    public void Backward()
    {
        speedBackWard = 0;
        Leave(StateType.Backward);
    }

    void Leave(StateType state) => (stateType, offset, secondsLeaving, growth) = (state, Wrapped(offset, ShareOfPoint), 0, 0);
}
