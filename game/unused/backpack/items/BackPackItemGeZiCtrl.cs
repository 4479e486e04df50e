namespace Zolm.Logic.Ui;

public sealed partial class BackPackItemGeZiCtrl
{
    public const string TAG_GEZI = "BackpackGeZi";

    /// <summary>Raised only while the search for recipes tries it as a material.</summary>
    public bool TempHeChengTryAllocatedFlag;

    /// <summary>A note of the star lighting: -1 not judged, 0 dark, 1 lit.</summary>
    public int TempStarLightCalculatedState = -1;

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
