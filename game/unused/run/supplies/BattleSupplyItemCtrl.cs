namespace Zolm.Logic.Ui.Battle;

public sealed partial class BattleSupplyItemCtrl
{
    /// <summary>Sizes an image for an item's sprite within a room; a smaller sprite grows to it only when asked.</summary>
    public static void AdjustBackpackItemImageSize(
        Vector2 imageOriginalSizeDelta, Image image, SpriteRenderer spriteRenderer, bool autoFitBestLaSheng)
    {
        if (spriteRenderer.Sprite is not { } sprite) return;
        image.Transform.Size = UiUtil.SizeWithin(imageOriginalSizeDelta, sprite.Size, autoFitBestLaSheng);
    }
}
