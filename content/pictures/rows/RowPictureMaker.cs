using SkiaSharp;

namespace Pip.Content;

/// <summary>The pictures that currencies, skills, functions and offers name, and one for each attribute and class of hero.</summary>
sealed class RowPictureMaker : PictureMaker
{
    const string Book = "pictures/rows/collages.txt";
    const string AttributePrefix = "attribute-";

    protected override IEnumerable<string> OwnInputs =>
    [
        "pictures/rows",
        TableRows.Classes,
        TableRows.FileOf<ItemConfTable>(),
        TableRows.FileOf<SkillConfTable>(),
        TableRows.FileOf<NewFunctionOpenConfTable>(),
        TableRows.FileOf<PayItemConfTable>(),
    ];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content)
    {
        var collages = new Collages(content, Book);
        return
        [
            .. Family("itemiconimage", NamesIn<ItemConfTable>(nameof(ItemConf.Icon)), size: 192, ink: 8),
            .. Family("skillicon", NamesIn<SkillConfTable>(nameof(SkillConf.Icon)), size: 224, ink: 8.4f),
            .. Family("FunctionIcon", NamesIn<NewFunctionOpenConfTable>(nameof(NewFunctionOpenConf.FunctionIcon)), size: 280, ink: 8),
            .. Family("shopimages", NamesIn<PayItemConfTable>(nameof(PayItemConf.ShowIcon)), size: 220, ink: 5),
            .. Family("backpackitems/bag", ["Bag01", "Bag02", "Bag03", "Bag04"], size: 280, ink: 8),
            .. collages.Names.Where(name => name.StartsWith(AttributePrefix, StringComparison.Ordinal))
                .Select(name => Square($"attributeicon/{name[AttributePrefix.Length..]}.png", name, size: 192, ink: 8)),
        ];

        IEnumerable<string> NamesIn<TTable>(string field) where TTable : ConfTable
        {
            foreach (var row in content.Table<TTable>().Rows)
            {
                if (row.GetType().GetField(field)!.GetValue(row) is not string { Length: > 0 } name) continue;
                collages.Require(row, field, name);
                yield return name;
            }
        }

        IEnumerable<Recipe> Family(string folder, IEnumerable<string> names, int size, float ink) =>
            names.Distinct().Select(name => Square($"{folder}/{name}.png", name, size, ink));

        Recipe Square(string path, string name, int size, float ink) =>
            new(path, size, size, canvas => collages.Draw(canvas, name, SKRect.Create(size, size).Grow(-2), ink));
    }
}
