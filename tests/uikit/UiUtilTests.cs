/*
 * Checks the helpers that load pictures and items into the UI. Loading takes time, so most tests
 * start a load, change the target before it ends and then see which request won. The others check
 * the size that a picture gets, or that a picture exists for each playable hero.
 */
namespace Pip.Tests;

public sealed partial class UiUtilTests : ScreenKitTest
{
    /// <summary>192 pixels a side.</summary>
    const string Coins = "itemiconimage/coins.png";

    readonly Image image;

    public UiUtilTests() => image = Game.Show("""<Image Name="Picture" Size="100"/>""").GetComponent<Image>()!;

    /// <summary>
    /// The 192-pixel square does not fit into 300 by 96 and shrinks to 96 by 96, unless keepsSize
    /// gives it its full 192. It does fit into 300 by 400, which stays as it is unless neverGrows
    /// brings it down to 192.
    /// </summary>
    [Theory]
    [InlineData(300, 96, false, false, 96, 96)]
    [InlineData(300, 96, true, false, 192, 192)]
    [InlineData(300, 400, false, false, 300, 400)]
    [InlineData(300, 400, false, true, 192, 192)]
    public void A_picture_is_sized_by_its_rule(float width, float height, bool keepsSize, bool neverGrows, float newWidth, float newHeight)
    {
        image.Transform.Size = new Vector2(width, height);
        UiUtil.LoadImageSprite(image.Transform, image, Coins, keepsSize, neverGrows);
        // The picture stays hidden until its sprite is there, and its size is read only after
        // that.
        Assert.False(Game.IsShown("Picture"));
        Game.WaitUntil(() => Game.IsShown("Picture"));
        Assert.Equal(new Vector2(newWidth, newHeight), image.Transform.Size);
    }

    [Fact]
    public void A_slow_picture_overwrites_no_later_one_and_shows_no_image_hidden_since()
    {
        UiUtil.LoadItemIcon(101, ItemConf.Coin, image);
        Game.Advance(.2);
        var coins = image.Sprite;

        // Three requests overlap. The money must not arrive over the coins asked for after it, and
        // the last request, which has no icon, must neither hide nor replace them.
        UiUtil.LoadItemIcon(101, ItemConf.Money, image);
        UiUtil.LoadItemIcon(101, ItemConf.Coin, image);
        UiUtil.LoadItemIcon(102, 1, image);
        Assert.True(Game.Advance(.2).IsShown("Picture"));
        Assert.Same(coins, image.Sprite);

        UiUtil.RefreshUIHeadIcon(image, "1001");
        // An unknown hero hides the image, and the picture of 1001, still loading, must not show
        // it again.
        UiUtil.RefreshUIHeadIcon(image, "no such hero");
        Assert.False(Game.Advance(.2).IsShown("Picture"));

        UiUtil.RefreshUIHeadIcon(image, "1002");
        // The target is destroyed during the load. Nothing is asserted: the late arrival just must
        // not throw.
        image.SceneObject.Destroy();
        Game.Advance(.2);
    }

    [Fact]
    public void An_item_on_its_way_does_not_arrive_in_a_place_that_was_emptied_meanwhile()
    {
        var (first, second) = (BackpackItemConfTable.Instance.List[0], BackpackItemConfTable.Instance.List[1]);
        UiUtil.LoadBackpackItemSpriteForUIDisplay(first.Id, image.Transform);
        // The place is emptied while the first item is still loading, so only the second may turn
        // up in it.
        UiUtil.RemoveAllChildren(image.Transform, immediate: true);
        UiUtil.LoadBackpackItemSpriteForUIDisplay(second.Id, image.Transform);
        Game.Advance(.2);
        Assert.Equal([second.Template], image.Transform.Children.Select(child => child.Name));
    }

    [Fact]
    public void Every_playable_hero_has_a_bag()
    {
        foreach (var hero in HeroConfTable.Instance.List.Where(hero => hero.RoleClass > 0))
        {
            // Without this reset, the sprite of the hero before would end the wait at once.
            image.Sprite = null;
            UiUtil.RefreshUIHeroBigBagImage(image, $"{hero.Code}");
            Game.WaitUntil(() => image.Sprite != null, seconds: 1);
        }
    }

    [Fact]
    public void A_long_item_keeps_its_shape_as_a_flat_picture()
    {
        var club = BackpackItemConfTable.Instance.List.First(row => row.Template == "ItemClub1");
        UiUtil.LoadBackpackItemSpriteImageOnly(club.Id, image, new Vector2(150, 100), autoFitBestLaSheng: false);
        Game.WaitUntil(() => Game.IsShown("Picture"));
        // Height is the tighter side of the 150 by 100 box. The width follows from the native
        // ratio and is not stretched to 150.
        Assert.Equal(100, image.Transform.Height, .01f);
        Assert.Equal(image.NativeSize.X / image.NativeSize.Y, image.Transform.Width / 100, .001f);
    }
}
