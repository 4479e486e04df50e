using System.Globalization;

namespace Zolm.Logic.Ui;

// A picture may arrive frames later. Of several requests for one image the last one wins, whichever arrives first.
public static partial class UiUtil
{
    /// <summary>Hides the image until the picture is there; without a path it stays hidden.</summary>
    public static void LoadImageSpriteAsOriginalSize(Transform imageRect, Image image, string? imageResPath, bool useOriginalSize) =>
        PictureRequest.Replace(image, imageResPath, () =>
        {
            if (useOriginalSize) imageRect.Size = image.NativeSize;
        });

    /// <summary>Loads a picture, which shrinks to fit the rectangle unless it is to keep its own size.</summary>
    /// <param name="imageRect">What gets the size.</param>
    /// <param name="image">What gets the picture.</param>
    /// <param name="imageResPath">The asset; without one, nothing is loaded.</param>
    /// <param name="keepOriginalSize">The rectangle takes the picture's size in any case.</param>
    /// <param name="notExceedRectToUseSprite">A picture smaller than the rectangle keeps its size instead of being stretched.</param>
    /// <param name="hideImageFirst">Hides the image until the picture is there.</param>
    public static void LoadImageSprite(
        Transform imageRect, Image image, string? imageResPath, bool keepOriginalSize = false, bool notExceedRectToUseSprite = false,
        bool hideImageFirst = true)
    {
        if (hideImageFirst) image.SceneObject.SetActive(false);
        PictureRequest.Load(image, imageResPath, () =>
        {
            var (room, own) = (imageRect.Size, image.NativeSize);
            if (!keepOriginalSize && (room.X < own.X || room.Y < own.Y)) imageRect.Size = Fitted(own, room);
            else if (keepOriginalSize || notExceedRectToUseSprite) imageRect.Size = own;
        });
    }

    /// <summary>Shows an item's icon or a hero's head at its own size. What has no icon leaves the image as it is.</summary>
    public static void LoadItemIcon(int itemCategory, int itemCode, Image image)
    {
        if (IconPathOf(itemCategory, itemCode) is { } path) LoadImageSpriteAsOriginalSize(image.Transform, image, path, true);
    }

    /// <summary>The asset of an item's icon or a hero's head, or null.</summary>
    public static string? IconPathOf(int itemCategory, int itemCode) => itemCategory switch
    {
        ItemCategoryConf.Item => PicturePath("itemiconimage", ItemConfTable.Instance.GetRecord(itemCode)?.Icon),
        ItemCategoryConf.Hero => PicturePath("roleheadicon", HeroConfTable.Instance.GetRecord(itemCode)?.HeadIcon),
        _ => null,
    };

    /// <summary>Shows the picture of a hero's card, in the image's size.</summary>
    public static void RefreshHeroBigImage(Image image, HeroConf? heroConf) =>
        PictureRequest.Replace(image, PicturePath("rolecardbigimage", heroConf?.CardBigImage));

    /// <summary>Shows the head of the hero whose code is given as a text; for any other text the image is hidden.</summary>
    public static void RefreshUIHeadIcon(Image image, string? headConfId) =>
        PictureRequest.Replace(image, PicturePath("roleheadicon", HeroOf(headConfId)?.HeadIcon));

    /// <summary>
    /// Shows the head that a player has chosen. The template's own picture stays for who has chosen none, or one of a later version.
    /// </summary>
    public static void ShowPlayersHead(Image image, string head)
    {
        if (HeroOf(head) != null) RefreshUIHeadIcon(image, head);
    }

    /// <summary>Shows the bag of a hero's class. A class without a bag leaves the image as it is.</summary>
    public static void RefreshUIHeroBigBagImage(Image image, string? headConfId)
    {
        var bag = HeroOf(headConfId)?.RoleClass switch
        {
            1 => "Bag02",
            2 => "Bag04",
            3 => "Bag01",
            4 => "Bag03",
            _ => null,
        };
        if (bag != null) PictureRequest.Replace(image, PicturePath("backpackitems/bag", bag));
    }

    static HeroConf? HeroOf(string? code) =>
        int.TryParse(code, CultureInfo.InvariantCulture, out var number) ? HeroConfTable.Instance.GetRecord(number) : null;

    static string? PicturePath(string folder, string? name) => string.IsNullOrEmpty(name) ? null : $"{folder}/{name}.png";

    static Vector2 Fitted(Vector2 size, Vector2 room) => size * Math.Min(room.X / size.X, room.Y / size.Y);
}
