using Pip.Content.Figures;

namespace Pip.Content.Places;

/// <summary>For each place its diorama and its battle map.</summary>
sealed class PlaceMaker : RigMaker
{
    protected override IEnumerable<string> OwnInputs => ["pictures/figures", "pictures/places"];

    protected override IEnumerable<PackedRig> Rigs() => Every<Place>().AsParallel().Select(place =>
    {
        var diorama = new Diorama(place);
        return new PackedRig($"dioramas/{place.Name}", diorama.Rig, sharpness: 1, [diorama.Animation]);
    });

    protected override IEnumerable<Recipe> Stills() => Every<Place>().Select(place =>
        new Recipe($"battlescene/{place.Name}.png", BattleMap.Width, BattleMap.Height, c => BattleMap.Paint(c, place)));
}
