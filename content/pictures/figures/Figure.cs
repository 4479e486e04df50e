using Pip.Engine;
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>
/// One of the cast. It stands with its feet at the origin and looks at the player; the makers find every figure by themselves.
/// </summary>
/// <param name="name">What the tables call it.</param>
/// <param name="shadow">Half the width of its shadow.</param>
abstract class Figure(string name, Gait gait, float shadow)
{
    public string Name => name;

    public virtual SkeletonAnimation[] Animations => Motions.Of(gait);

    /// <summary>Pixels to a canvas unit: enough for the largest size at which the figure is shown.</summary>
    public virtual float Sharpness => 1.25f;

    /// <summary>What its small portrait shows.</summary>
    public abstract Portrait Portrait { get; }

    public Rig Assemble() => Assemble(Build);

    /// <summary>Draws the figure at rest, with its shadow.</summary>
    public void Paint(SKCanvas c) => Assemble().Paint(c);

    protected Rig Assemble(Action<Rig> build)
    {
        var rig = new Rig();
        rig.Add(Joint.Shadow, 0, 0, c => c.GroundShadow(shadow));
        rig.Add(Joint.Root, 0, 0, null);
        build(rig);
        return rig;
    }

    /// <summary>Adds the parts from the back to the front.</summary>
    protected abstract void Build(Rig rig);
}

/// <summary>The square of a figure that its portrait shows, by the height of its middle and its side, and the colour behind it.</summary>
readonly record struct Portrait(float MiddleY, float Side, SKColor Ground);
