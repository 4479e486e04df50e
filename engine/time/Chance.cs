namespace Pip.Engine;

/// <summary>The one shared random generator.</summary>
public static class Chance
{
    public static void Seed(int seed) => World.Current.Random = new Random(seed);

    /// <summary>A whole number in [min, max); min itself when the range is empty.</summary>
    public static int Range(int min, int max) => max <= min ? min : World.Current.Random.Next(min, max);

    public static float Range(float min, float max) => min + (max - min) * World.Current.Random.NextSingle();

    public static Vector3 InsideUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (point.LengthSquared() <= 1) return point;
        }
    }
}
