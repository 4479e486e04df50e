namespace Zolm.Logic.Ui;

/// <summary>How an item looks under the finger: a little larger once pressed; above all others, with a long shadow, once lifted.</summary>
sealed class HeldLook(BackPackItemGeZiCtrl item)
{
    readonly SpriteRenderer sprite = item.GetComponent<SpriteRenderer>()!;
    readonly SpriteRenderer? largeCopy = item.Root.Find("ItemSpriteDragBig")?.GetComponent<SpriteRenderer>();
    readonly SceneObject? shortShadow = item.Root.Find("ItemSpriteShadowSmall")?.SceneObject;
    readonly SceneObject? longShadow = item.Root.Find("ItemSpriteShadowBig")?.SceneObject;
    readonly Vector3 spriteScale = item.Transform.LocalScale;

    public void SetPressed(bool pressed)
    {
        if (largeCopy == null) return;
        largeCopy.SceneObject.SetActive(pressed);
        sprite.Alpha = pressed ? 0 : 1;
    }

    public void SetLifted(bool lifted)
    {
        SetPressed(lifted);
        if (largeCopy == null) item.Transform.LocalScale = spriteScale * (lifted ? BackPackItemSpriteDragBigCtrl.ItemGrowth : 1);
        shortShadow?.SetActive(!lifted);
        longShadow?.SetActive(lifted);
        if (lifted) item.GetComponent<BackPackItemRenderLayerCtrl>()?.OnDragBegin();
        else item.GetComponent<BackPackItemRenderLayerCtrl>()?.OnDragEnd();
    }
}
