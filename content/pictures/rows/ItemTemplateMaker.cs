using System.Text;
using System.Xml.Linq;
using ScriptsGame.Util;

namespace Pip.Content;

/// <summary>The template of every backpack item: its row's measures, given to <c>templates/pieces/backpack-item.xml</c>.</summary>
sealed class ItemTemplateMaker : AssetMaker
{
    public override IEnumerable<string> Inputs => ["pictures/rows", TableRows.Classes, TableRows.FileOf<BackpackItemConfTable>()];

    public override IEnumerable<AssetFile> Make(ContentFolder content) => content.CheckedItems().Select(item =>
        new AssetFile($"backpackitems/template/{item.Template}.xml", Encoding.UTF8.GetBytes(TemplateOf(item).ToString())));

    static XElement TemplateOf(BackpackItemConf item)
    {
        var footprint = new Footprint(item);
        var sockets = footprint.Cells.Reverse().Take(item.EmbedCount).Select((cell, index) => new XElement("GemSocket",
            new XAttribute("Name", $"ItemXiangQianKong{index + 1}"),
            new XAttribute("Center", $"{Middle(cell.Column)} {Middle(cell.Row)}")));
        return new XElement("BackpackItem",
            new XAttribute("Name", item.Template),
            new XAttribute("Size", $"{footprint.Width} {footprint.Height}"),
            new XAttribute("Columns", BackpackItemConfUtil.GetSpriteWidth(item)),
            new XAttribute("Rows", BackpackItemConfUtil.GetSpriteHeight(item)),
            new XAttribute("Cells", item.SpriteTakeUpXYs),
            new XAttribute("Picture", BackpackItemMaker.PathOf(item)),
            new XAttribute("Kind", BackpackItemConfUtil.IsBag(item) ? "BackpackItemBag" : "BackpackItems"),
            sockets);

        static int Middle(int cell) => cell * Footprint.CellSize + Footprint.CellSize / 2;
    }
}
