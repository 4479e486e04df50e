/*
 * Gathers the names in the icon fields of four tables, adds some fixed ones and the attributes'
 * collages, and makes a square picture of each. A name is looked up in three places: the lines of
 * the collage file, the drawings from BuildingsAndItems, and the book of pictures. Collages does
 * that both when NamesIn has a name checked and when a recipe draws.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content;

/// <summary>The pictures that currencies, skills, functions and offers name, and one for each attribute and class of hero.</summary>
sealed class RowPictureMaker : PictureMaker
{
    const string Book = "pictures/rows/collages.txt";
    const string AttributePrefix = "attribute-";

    protected override IEnumerable<string> OwnInputs =>
    [
        .. ItemPictureMaker.ItemInputs,
        "pictures/figures",
        TableRows.FileOf<ItemConfTable>(),
        TableRows.FileOf<SkillConfTable>(),
        TableRows.FileOf<NewFunctionOpenConfTable>(),
        TableRows.FileOf<PayItemConfTable>(),
    ];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content)
    {
        // The drawings have to be there first, because Collages checks each part against them
        // while it reads its file.
        var collages = new Collages(content, Book, BuildingsAndItems(content));
        // Filling this list runs the lazy sequences to their end, so a wrong name in a table stops
        // the build here, before a recipe draws.
        return
        [
            .. Family("itemiconimage", NamesIn<ItemConfTable>(nameof(ItemConf.Icon)), size: 192, ink: 8),
            .. Family("skillicon", NamesIn<SkillConfTable>(nameof(SkillConf.Icon)), size: 224, ink: 8.4f),
            .. Family("FunctionIcon", NamesIn<NewFunctionOpenConfTable>(nameof(NewFunctionOpenConf.FunctionIcon)), size: 280, ink: 8),
            .. Family("shopimages", NamesIn<PayItemConfTable>(nameof(PayItemConf.ShowIcon)), size: 220, ink: 5),
            .. Family("icons", ["no-adverts", "meteor-staff", "orb-staff", "ace-of-hearts"], size: 192, ink: 9),
            .. Family("backpackitems/bag", ["Bag01", "Bag02", "Bag03", "Bag04"], size: 280, ink: 8),
            .. collages.Names.Where(name => name.StartsWith(AttributePrefix, StringComparison.Ordinal))
                .Select(name => Square($"attributeicon/{name[AttributePrefix.Length..]}.png", name, size: 192, ink: 8)),
        ];

        IEnumerable<string> NamesIn<TTable>(string field) where TTable : ConfTable
        {
            foreach (var row in content.Table<TTable>().Rows)
            {
                // Reflection finds public fields only, so the name must be that of a field and not
                // of a property. Rows with null or an empty text get no picture.
                if (row.GetType().GetField(field)!.GetValue(row) is not string { Length: > 0 } name) continue;
                // Checked before Family drops repeated names, so a fault is reported for the first
                // row that has it.
                collages.Require(row, field, name);
                yield return name;
            }
        }

        IEnumerable<Recipe> Family(string folder, IEnumerable<string> names, int size, float ink) =>
            names.Distinct().Select(name => Square($"{folder}/{name}.png", name, size, ink));

        Recipe Square(string path, string name, int size, float ink) =>
            new(path, size, size, canvas => collages.Draw(canvas, name, SKRect.Create(size, size).Grow(-2), ink));
    }

    /// <summary>What no glyph shows: buildings as they stand on the battlefield, and items that are collages themselves.</summary>
    static Dictionary<string, FittedDrawing> BuildingsAndItems(ContentFolder content)
    {
        // The box is drawn in by half the ink, which is the room that DrawBuilding's outline takes
        // up. Two buildings of one name would make ToDictionary throw.
        var drawings = Buildings.All.ToDictionary(building => building.Name, building =>
            new FittedDrawing((canvas, box, ink) => DrawBuilding(canvas, building.Paint, box.Grow(-ink / 2), ink)));
        var poses = new Collages(content, ItemPictureMaker.Poses);
        var items = content.Table<BackpackItemConfTable>().List.DistinctBy(item => item.Icon);
        // Icons in the book need no entry, as Collages finds them there. An item's entry replaces
        // that of a building with the same name.
        foreach (var item in items.Where(item => !Pictures.Book.ContainsKey(item.Icon)))
            drawings[item.Icon] = (canvas, box, ink) => ItemPortraitMaker.DrawPortrait(canvas, item, poses, box, ink);
        return drawings;
    }

    /// <summary>Its own ink gets thin when it is drawn this small, so its outline is thickened to that of its neighbours.</summary>
    static void DrawBuilding(SKCanvas canvas, Action<SKCanvas> paint, SKRect box, float ink)
    {
        SKRect bounds = Rig.BoundsOf(paint, margin: 0);
        // The smaller ratio keeps the proportions and fits both sides: bounds of 400 by 200 in a
        // box of 180 by 180 give .45, thus 180 by 90.
        var scale = Math.Min(box.Width / bounds.Width, box.Height / bounds.Height);
        // SrcIn keeps the layer's shape but paints it all in ink, and the dilation then widens it
        // by half the ink on each side.
        using var inked = SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(Tone.Ink, SKBlendMode.SrcIn));
        using var outline = new SKPaint { ImageFilter = SKImageFilter.CreateDilate(ink / 2, ink / 2, inked) };
        // The filter works when the layer is restored, which leaves a widened silhouette. The
        // building must be placed again after that, or only the silhouette would show.
        canvas.SaveLayer(outline);
        Place();
        canvas.Restore();
        Place();

        void Place() => canvas.At(box.MidX - bounds.MidX * scale, box.MidY - bounds.MidY * scale, paint, scale);
    }
}
