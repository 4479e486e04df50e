// The two ways in which the arrow goes. Their speeds are shares of the curve a frame.
public sealed partial class BezierArrow
{
    public float speedForwardMin = .1f;
    public float speedBackWardMin = -1;

    // While it flies, the control points drift along these by a wave whose pace and height grow from Min to Max.
    public Vector3 forwardDriftBegin;
    public Vector3 forwardDriftEnd;
    public float forwardDriftSinXMin;
    public float forwardDriftSinXMax = 30;
    public float forwardDriftSinX = 1;
    public float forwardDriftSinYMin;
    public float forwardDriftSinYMax = 30;
    public float forwardDriftSinY = 1;

    // The speeds grow to these at so much of the way a second. Leaving stops the growth; whoever wants it sets it afterwards.
    public float speedForwardMax = .5f;
    public float speedForward = .5f;
    public float speedBackWardMax = -2;
    public float speedBackWard = -1;

    float driftPhase = 1;
    float secondsLeaving;
    float growth;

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

    static float Ramp(float min, float max, float share) => float.Lerp(min, max, Math.Clamp(share, 0, 1));

    void Leave(StateType state) => (stateType, offset, secondsLeaving, growth) = (state, Wrapped(offset, ShareOfPoint), 0, 0);

    void DoForward()
    {
        driftPhase += Ramp(forwardDriftSinXMin, forwardDriftSinXMax, secondsLeaving * forwardDriftSinX);
        var wave = MathF.Sin(driftPhase) * Ramp(forwardDriftSinYMin, forwardDriftSinYMax, secondsLeaving * forwardDriftSinY);
        Bend(beginControlDirection + wave * forwardDriftBegin, endControlDirection + wave * forwardDriftEnd);
        secondsLeaving += Time.DeltaTime;
        RunOff(speedForward, speedForwardMin, speedForwardMax);
    }

    void DoBackward() => RunOff(speedBackWard, speedBackWardMin, speedBackWardMax);

    // A point keeps its number to the end: forwards they leave from the last, backwards from the first.
    void RunOff(float growthPerSecond, float minSpeed, float maxSpeed)
    {
        var firstNumber = stateType == StateType.Backward ? pointCount - points.Count : 0;
        for (var index = points.Count - 1; index >= 0; index--)
        {
            var t = offset + MaxT * (firstNumber + index) / pointCount;
            if (stateType == StateType.Forward ? t > MaxT : t < 0) Retire(index);
            else SetItem(points[index], firstNumber + index);
        }
        growth += Time.DeltaTime * growthPerSecond;
        offset += Ramp(minSpeed, maxSpeed, growth);
        if (points is []) Hide();
    }
}
