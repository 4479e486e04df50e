/*
 * Turns points into a curve and a table of the distance walked up to each of its samples. At looks
 * up a share of the total length there and lets AtSample compute the place.
 */
namespace Pip.Engine;

/// <summary>A Catmull-Rom curve through points, measured so that it can be walked at an even pace.</summary>
sealed class SmoothPath
{
    const int SamplesPerSegment = 10;

    readonly Vector3[] points;
    readonly float[] distances;

    public SmoothPath(Vector3[] points)
    {
        this.points = points;
        // Three points make 21 samples; a single point makes one, with a length of 0.
        distances = new float[(points.Length - 1) * SamplesPerSegment + 1];
        for (var i = 1; i < distances.Length; i++) distances[i] = distances[i - 1] + Vector3.Distance(AtSample(i - 1), AtSample(i));
    }

    /// <summary>The point after a share of the whole length.</summary>
    public Vector3 At(float share)
    {
        var wanted = Math.Max(share, 0) * distances[^1];
        // Also catches a path without length, which keeps the division below from meeting zero.
        if (wanted >= distances[^1]) return points[^1];
        var sample = 0;
        while (distances[sample + 1] <= wanted) sample++;
        // If samples 4 and 5 lie at distances 3 and 5, a wanted 4 becomes sample 4.5.
        return AtSample(sample + (wanted - distances[sample]) / (distances[sample + 1] - distances[sample]));
    }

    Vector3 AtSample(float sample)
    {
        // Sample 25 is the middle of segment 2. At the ends, where a neighbour is missing, the end
        // point itself stands in.
        var segment = (int)(sample / SamplesPerSegment);
        var t = sample / SamplesPerSegment - segment;
        Vector3 Point(int offset) => points[Math.Clamp(segment + offset, 0, points.Length - 1)];
        var (before, from, to, after) = (Point(-1), Point(0), Point(1), Point(2));
        return from + .5f * t * (to - before + t * (2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before)));
    }
}
