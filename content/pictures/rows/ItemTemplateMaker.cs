/*
 * Writes one XML file for each row of the backpack items, named after its template. TemplateOf
 * lays out the cells with a Footprint and makes gem sockets and collider boxes of them, both
 * placed by Middle. Sizes and sockets stay in pixels, while the boxes are divided into units.
 * Fractions are written with Invariant, so that the culture of the building machine can't put
 * commas in them.
 */
using System.Numerics;
using System.Text;
using System.Xml.Linq;
using Pip.Engine;
using ScriptsGame.Util;
using static System.FormattableString;

namespace Pip.Content;

/// <summary>The template of every backpack item: its row's measures, given to <c>templates/pieces/backpack-item.xml</c>.</summary>
sealed class ItemTemplateMaker : AssetMaker
{
    /// <summary>The side of the collider on each of an item's cells; the piece <c>BoardCell</c> says why.</summary>
    const float ContactSize = 102;

    public override IEnumerable<string> Inputs => ItemPictureMaker.ItemInputs;

    public override IEnumerable<AssetFile> Make(ContentFolder content) => content.Table<BackpackItemConfTable>().List.Select(item =>
        new AssetFile($"backpackitems/template/{item.Template}.xml", Encoding.UTF8.GetBytes(TemplateOf(item).ToString())));

    static XElement TemplateOf(BackpackItemConf item)
    {
        var footprint = new Footprint(item);
        // Sockets are given out from the last cell backwards and numbered from 1. Take ends with
        // the cells if EmbedCount is larger than their number.
        var sockets = footprint.Cells.Reverse().Take(item.EmbedCount).Select((cell, index) => new XElement("GemSocket",
            new XAttribute("Name", $"ItemXiangQianKong{index + 1}"),
            new XAttribute("At", Invariant($"{Middle(cell).X} {Middle(cell).Y}"))));
        const float side = ContactSize / Sprite.PixelsPerUnit;
        // Half the contact size off the middle gives the corner with the least x and y. In an item
        // of one column and two rows the upper cell's middle is (0, 100) and its corner (-51, 49),
        // before the division.
        var boxes = footprint.Cells.Select(cell => (Middle(cell) - new Vector2(ContactSize / 2)) / Sprite.PixelsPerUnit)
            .Select(corner => Invariant($"{corner.X} {corner.Y} {side} {side}"));
        return new XElement("BackpackItem",
            new XAttribute("Name", item.Template),
            new XAttribute("Size", $"{footprint.Width} {footprint.Height}"),
            new XAttribute("Columns", BackpackItemConfUtil.GetSpriteWidth(item)),
            new XAttribute("Rows", BackpackItemConfUtil.GetSpriteHeight(item)),
            new XAttribute("Cells", item.SpriteTakeUpXYs),
            new XAttribute("LeastCells", Math.Min(footprint.Cells.Count, 2)),
            new XAttribute("Boxes", string.Join(", ", boxes)),
            new XAttribute("Picture", BackpackItemMaker.PathOf(item)),
            new XAttribute("Kind", BackpackItemConfUtil.IsBag(item) ? "BackpackItemBag" : "BackpackItems"),
            sockets);

        // Seen from the item's middle, y up.
        Vector2 Middle((int Column, int Row) cell) => new(
            (cell.Column + .5f) * Footprint.CellSize - footprint.Width / 2f, footprint.Height / 2f - (cell.Row + .5f) * Footprint.CellSize);
    }
}
