/// <summary>Makes a lightning bolt of its object's line: between the line's first two points it bends, waves and jitters.</summary>
public sealed class Thunder : Component
{
    const float WholeWave = 2 * 3.14f;

    /// <summary>The points between the two ends.</summary>
    public int PosSize;

    public bool useArcing;
    public bool useSine;
    public bool useWiggle;

    // The axes along which the points move.
    public bool X;
    public bool Y;
    public bool Z;

    public float _ArcingPowParam1;
    public float _SineScaleX;
    public float _SineScaleY;
    public float _CenterOffset;
    public float _Adjust;
    public float _RandomSize;
    public float _Speed;

    Vector3[] points = [];
    Vector3 start;
    Vector3 end;
    float phase;
    float waveShift;

    protected override void OnStart()
    {
        // A line with fewer than two points leaves the array empty, and OnUpdate then moves
        // nothing.
        if (GetComponent<LineRenderer>() is not { Points: [var first, var second, ..] } line) return;
        (start, end) = (first, second);
        // At least two points, so the division by Length - 1 in OnUpdate never meets 0. A PosSize
        // of 3 gives five points, at 0, .25, .5, .75 and 1 of the way.
        line.Points = points = new Vector3[Math.Max(PosSize, 0) + 2];
    }

    protected override void OnUpdate()
    {
        phase += Time.DeltaTime * _Speed;
        // Each time phase reaches 1, the arc starts again from flat and the wave jumps to another
        // shift.
        if (phase >= 1) (phase, waveShift) = (0, Chance.ForLooks.Range(0, 10 * points.Length) / 10f);

        var axes = new Vector3(X ? 1 : 0, Y ? 1 : 0, Z ? 1 : 0);
        for (var i = 0; i < points.Length; i++)
        {
            var isInner = i > 0 && i < points.Length - 1;
            // Unlike wave and jitter, the arc moves the two end points as well.
            var shift = new Vector3(useArcing ? Arcing(i) * Math.Clamp(phase, 0, 1) : 0);
            if (useSine && isInner) shift += new Vector3(Sine(waveShift + i));
            if (useWiggle && isInner) shift += new Vector3(Jitter(), Jitter(), Jitter());
            points[i] = Vector3.Lerp(start, end, i / (points.Length - 1f)) + shift * axes;
        }
    }

    /// <summary>
    /// The parameter counts inside the square and outside it, so doubling it makes the arc eight
    /// times as high, and its sign sets the direction. With 1, no offset and five points, the first
    /// gets 6.25 and the last 2.25; an offset of .5 gives both 4.
    /// </summary>
    float Arcing(int i) => _Adjust + _ArcingPowParam1 * MathF.Pow(_ArcingPowParam1 * (i - points.Length / 2f + _CenterOffset), 2);

    float Sine(float x) => _SineScaleY * MathF.Sin(_SineScaleX * x / points.Length * WholeWave);

    float Jitter() => Chance.ForLooks.Range(0, 10) * _RandomSize;
}
