namespace Zolm.Logic.Ui;

/// <summary>An item's shadow: it takes the picture and size of the "ItemSprite" beside it, and the template tints it.</summary>
public sealed class BackPackSpriteShadowCtrl : Component
{
    protected override void OnWake()
    {
        var item = Transform.Parent!.Find("ItemSprite")!;
        GetComponent<SpriteRenderer>()!.Sprite = item.GetComponent<SpriteRenderer>()!.Sprite;
        Transform.LocalScale = item.LocalScale;
    }
}
