namespace Zolm.Logic.Ui;

public sealed partial class BackPackItemGeZiCtrl
{
    /// <summary>The side of a cell, in pixels.</summary>
    public static float GetScaledGeZiSize() => GeZiSize * ScalerMatchSetting.ScreenScalerSize;

    /// <summary>What skills have given to this one item.</summary>
    public UnitData? GetItemAttrs() => attributes;

    public void AddItemAttr(BattleAttr attr, float val) => GetItemAttrsIfNoThenCreate().AddAttrVal(attr, val);

    /// <summary>Scales the sprite so that its picture covers the item's cells.</summary>
    public void AutoAdapterToGeZiSize()
    {
        if (GetComponent<SpriteRenderer>()?.Sprite is not { } sprite) return;
        var scale = new Vector2(width, height) * GeZiSize / sprite.Size * Sprite.PixelsPerUnit;
        Transform.LocalScale = new Vector3(scale, Transform.LocalScale.Z);
    }

    /// <summary>Shows beside the totals what a drop at this place would change.</summary>
    public void ShowBagPropsOverviewChangeHintOnDragging(PanelBackPackBuJuCtrl buJuCtrl, ContactMap collisions) =>
        buJuCtrl.Totals.Preview(this);
}
