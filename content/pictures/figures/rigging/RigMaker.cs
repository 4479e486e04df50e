namespace Pip.Content.Figures;

/// <summary>A maker of skeletons and of the still pictures that go with them.</summary>
abstract class RigMaker : PictureMaker
{
    List<PackedRig> rigs = [];

    public sealed override IEnumerable<AssetFile> Make(ContentFolder content) =>
        [.. base.Make(content), .. rigs.Select(rig => rig.Skeleton)];

    protected sealed override IEnumerable<Recipe> Recipes(ContentFolder content)
    {
        // Not earlier: packing measures the parts by drawing them, which needs the glyphs loaded.
        rigs = [.. Rigs()];
        return [.. Stills(), .. rigs.Select(rig => rig.Sheet)];
    }

    protected abstract IEnumerable<PackedRig> Rigs();

    protected abstract IEnumerable<Recipe> Stills();
}
