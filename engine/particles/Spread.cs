namespace Pip.Engine;

/// <summary>The numbers from which each particle draws its own.</summary>
public readonly record struct Spread(float Min, float Max)
{
    public Spread(float only) : this(only, only) { }

    /// <summary>Reads "min max", or one number for both.</summary>
    public static Spread Parse(string text)
    {
        var ends = TemplateValues.Numbers(text, 2);
        return new Spread(ends[0], ends[1]);
    }

    internal float At(float share) => float.Lerp(Min, Max, share);

    internal float Pick(Random random) => At(random.NextSingle());
}
