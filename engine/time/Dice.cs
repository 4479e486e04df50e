namespace Pip.Engine;

/// <summary>A random generator that can be seeded.</summary>
public sealed class Dice
{
    Random random = new();

    public void Seed(int seed) => random = new Random(seed);

    /// <summary>A whole number in [min, max); min itself when the range is empty.</summary>
    public int Range(int min, int max) => max <= min ? min : random.Next(min, max);

    public float Range(float min, float max) => min + (max - min) * random.NextSingle();

    /// <summary>Any entry of a list that isn't empty, all equally likely.</summary>
    public T OneOf<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    public Vector3 InsideUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (point.LengthSquared() <= 1) return point;
        }
    }
}
