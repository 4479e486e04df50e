using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>
/// Where a stage plays: a diorama on the wooden stand, and the ground of its battles. The maker finds every place by itself.
/// </summary>
/// <param name="name">What the tables call it.</param>
abstract class Place(string name)
{
    public string Name => name;

    /// <summary>The colour of its grass, sand or snow.</summary>
    public abstract SKColor Ground { get; }

    /// <summary>The colour of what lies under that.</summary>
    public virtual SKColor Soil => new(0xFFA4673F);

    /// <summary>The colour of its paths and of the camp's bare ground.</summary>
    public virtual SKColor Trodden => new(0xFFEBCB88);

    /// <summary>The colour of the far end of the battlefield.</summary>
    public abstract SKColor Distance { get; }

    /// <summary>Small things that stand along the sides of the battlefield, in turn.</summary>
    public abstract Action<SKCanvas>[] Wayside { get; }

    /// <summary>Adds what stands on the stand. Its top is an oval round (0, -60), 350 wide to each side and 98 deep.</summary>
    public abstract void Build(Diorama diorama);

    /// <summary>
    /// Draws what closes the battlefield at the far end; the origin is at the left end of the line where the ground begins.
    /// </summary>
    public abstract void Horizon(SKCanvas c);

    /// <summary>Draws on the battlefield's plain ground what tells it from every other; <see cref="Floor"/> has the means.</summary>
    public abstract void Pattern(SKCanvas c);

    /// <summary>Draws one of the flat marks strewn over the battlefield: no ink, so that nobody takes it for a monster.</summary>
    public virtual void Litter(SKCanvas c, int index)
    {
        if (index % 6 == 3) c.Flower(index % 12 == 3 ? Tone.White : Hue.Pink);
        else c.Tuft(Ground.Dark(.17f));
    }
}
