/*
 * Turns the figures and buildings into rigs and still pictures. Rigs packs a skeleton for each
 * figure and a second one, seen from behind, for each hero; Stills gives figures and buildings a
 * portrait and a card, and buildings a standing picture besides. Figures are found by their class,
 * so a new subclass joins without a change here. Portraits and cards of both kinds share their
 * folders, so a building must not bear a figure's name.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>For each of the cast its skeleton, its portrait and the picture for its card; and the buildings.</summary>
sealed class FigureMaker : RigMaker
{
    const int PortraitSide = 192, CardWidth = 400, CardHeight = 480;

    /// <summary>The figures, and the form in which the engine reads them.</summary>
    public static readonly string[] RigInputs = ["pictures/figures", "../engine/skeletons"];

    protected override IEnumerable<string> OwnInputs => RigInputs;

    /// <summary>
    /// The queries run in parallel and keep no order, so building a rig must not write to anything
    /// that figures share.
    /// </summary>
    protected override IEnumerable<PackedRig> Rigs() => Subclasses.Of<Figure>().AsParallel().Select(figure =>
        new PackedRig($"animation/qird/{figure.Name}", figure.Assemble(), figure.Sharpness, figure.Animations))
        .Concat(Subclasses.Of<Hero>().AsParallel().Select(hero =>
            new PackedRig($"animation/qird/{hero.Name}-back", hero.AssembleFromBehind(), sharpness: 1.25f, hero.Animations)));

    protected override IEnumerable<Recipe> Stills()
    {
        foreach (var figure in Subclasses.Of<Figure>())
        {
            yield return PortraitOf(figure.Name, figure.Portrait, figure.Paint);
            yield return CardOf(figure.Name, figure.Paint);
        }
        foreach (var (name, paint) in Buildings.All)
        {
            yield return Standing($"battleunits/building/{name}.png", paint);
            yield return PortraitOf(name, new(-130, 310, Hue.Ice), paint);
            yield return CardOf(name, paint);
        }
    }

    static Recipe PortraitOf(string name, Portrait portrait, Action<SKCanvas> paint) =>
        new($"roleheadicon/{name}.png", PortraitSide, PortraitSide, c => c.FramedPortrait(PortraitSide, portrait, paint));

    static Recipe CardOf(string name, Action<SKCanvas> paint) => new($"rolecardbigimage/{name}.png", CardWidth, CardHeight, c =>
    {
        // As an SKRect the box makes the divisions below float ones. A box of 200 by 300 gives 2
        // and 1.6, so the scale is 1.6; one of 100 by 150 would give 3.2 and is held at 1.7, which
        // keeps small things small.
        SKRect box = Rig.BoundsOf(paint, margin: 6);
        var scale = Math.Min(1.7f, Math.Min(CardWidth / box.Width, CardHeight / box.Height));
        c.At(CardWidth / 2f - box.MidX * scale, CardHeight / 2f - box.MidY * scale, paint, scale);
    });

    /// <summary>A picture that is held where the thing touches the ground.</summary>
    static Recipe Standing(string path, Action<SKCanvas> paint)
    {
        var box = Rig.BoundsOf(paint, margin: 2);
        // The origin becomes the pivot, as a share of the size counted from the left and from the
        // bottom. A box from -60, -280 to 60, 10 gives 0.5 and 10 / 290, about 0.03.
        return new Recipe(path, box.Width, box.Height, c => c.At(-box.Left, -box.Top, paint))
        {
            Pivot = new(-box.Left / (float)box.Width, box.Bottom / (float)box.Height),
        };
    }
}
