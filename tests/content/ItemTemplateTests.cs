/*
 * Checks the template of each backpack item against its table row. The item assets are packed into
 * a bundle in memory, and for each row its template is loaded from there and its rectangle,
 * picture, touch boxes and sockets are measured.
 */
namespace Pip.Tests;

public sealed class ItemTemplateTests : EngineTest
{
    [Fact]
    public void Every_item_shows_a_picture_as_large_as_its_cells_with_its_sockets_inside()
    {
        var assets = new AssetCopy();
        var bundle = Bundle.FromBytes(Bundle.Pack(assets.Where(asset => asset.Key.StartsWith("backpackitems/", StringComparison.Ordinal))
            .Select(asset => (asset.Key, asset.Value))))!;
        var table = (BackpackItemConfTable)ConfJson.Read(typeof(BackpackItemConfTable), assets[AssetCopy.PathOf("BackpackItemConf")]);

        Assert.All(table.List, item =>
        {
            var root = bundle.Require<SceneObject>($"backpackitems/template/{item.Template}").Transform;
            // A cell is 200 units wide and high, so an item of 2 by 3 cells must measure 400 by
            // 600.
            var size = new Vector2(BackpackItemConfUtil.GetSpriteWidth(item), BackpackItemConfUtil.GetSpriteHeight(item)) * 200;
            Assert.Equal(size, root.Rect.Size);
            Assert.Equal(size, root.Find("ItemSprite")!.GetComponent<SpriteRenderer>()!.Sprite!.Size);
            var boxes = root.Find("ItemSprite")!.GetComponent<TriggerCollider>()!.Boxes;
            // With its least and greatest corner inside the rectangle, a whole box is inside.
            // Boxes are in world units and are scaled to pixels first.
            foreach (var corner in boxes.SelectMany(box => new[] { box.Min, box.Max }))
                Assert.True(root.Rect.Contains(corner * Sprite.PixelsPerUnit), item.Template);
            // Sockets are numbered from 1; an item without any skips the loop.
            for (var socket = 1; socket <= item.EmbedCount; socket++)
                Assert.True(root.Rect.Contains(root.Find($"ItemXiangQianKong{socket}")!.LocalPosition.AsVector2()));
        });
    }
}
