/*
 * Turns each subclass of Place into two things named after it: a diorama rig, which the place
 * builds up on the wooden stand, and a still battle map painted by BattleMap.
 */
using Pip.Content.Figures;

namespace Pip.Content.Places;

/// <summary>For each place its diorama and its battle map.</summary>
sealed class PlaceMaker : RigMaker
{
    protected override IEnumerable<string> OwnInputs => [.. FigureMaker.RigInputs, "pictures/places"];

    /// <summary>
    /// Places are built in parallel, so Build mustn't change anything that places share, and the
    /// rigs come in no fixed order.
    /// </summary>
    protected override IEnumerable<PackedRig> Rigs() => Subclasses.Of<Place>().AsParallel().Select(place =>
    {
        var diorama = new Diorama();
        // The stand must come first, as later layers cover it.
        diorama.Still(c => c.Stand(place.Ground, place.Soil));
        place.Build(diorama);
        return diorama.Pack($"dioramas/{place.Name}");
    });

    /// <summary>
    /// The pivot is the hero's spot, measured from the bottom: 1 - 1532 / 2920 is about .475.
    /// Without the cast the integer division would give 0.
    /// </summary>
    protected override IEnumerable<Recipe> Stills() => Subclasses.Of<Place>().Select(place =>
        new Recipe($"battlescene/{place.Name}.png", BattleMap.Width, BattleMap.Height, c => BattleMap.Paint(c, place))
        {
            Pivot = new(.5f, 1 - (float)BattleMap.HeroY / BattleMap.Height),
        });
}
