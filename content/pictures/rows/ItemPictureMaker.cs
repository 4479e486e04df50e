namespace Pip.Content;

/// <summary>A maker of one family of pictures of the backpack items.</summary>
abstract class ItemPictureMaker : PictureMaker
{
    /// <summary>The items' rows, the game's reading of their shapes, and the makers' own code.</summary>
    public static readonly string[] ItemInputs =
        ["pictures/rows", TableRows.Classes, TableRows.FileOf<BackpackItemConfTable>(), "../game/backpack/rows"];

    public const string Poses = "pictures/rows/backpack-items.txt";

    protected sealed override IEnumerable<string> OwnInputs => ItemInputs;

    protected sealed override IEnumerable<Recipe> Recipes(ContentFolder content)
    {
        var poses = new Collages(content, Poses);
        var items = content.Table<BackpackItemConfTable>().List;
        foreach (var item in items) poses.Require(item, nameof(item.Icon), item.Icon);
        return Recipes(items, poses);
    }

    /// <summary>Each item's icon is one that the poses can draw.</summary>
    protected abstract IEnumerable<Recipe> Recipes(IReadOnlyList<BackpackItemConf> items, Collages poses);
}
