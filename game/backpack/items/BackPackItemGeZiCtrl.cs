namespace Zolm.Logic.Ui;

/// <summary>One backpack item in a scene: which item it is, and the cells that it covers. It stands on the item's "ItemSprite".</summary>
public sealed class BackPackItemGeZiCtrl : Component
{
    public const string TAG_ITEM_ITEMS = "BackpackItems";
    public const string TAG_XIANGQIANKONG = "BackpackItemXiangQianKong";

    /// <summary>The side of a cell, in canvas units.</summary>
    public const float GeZiSize = 200;

    /// <summary>In cells, like <see cref="height"/>.</summary>
    public int width = 2;

    public int height = 1;

    /// <summary>The covered cells, written like <see cref="BackpackItemConf.SpriteTakeUpXYs"/>.</summary>
    public string takeUpGeZiXYs = "";

    /// <summary>Set by whoever makes the item.</summary>
    public int ItemId = -1;

    List<Vector2>? cells;

    public SpriteDragClick GetSpriteDragClick() => GetComponent<SpriteDragClick>()!;

    /// <summary>Whether a point of the sprite's own space lies on one of the item's cells.</summary>
    public bool Covers(Vector2 local)
    {
        if (cells == null) BackpackItemConfUtil.CalculateItemTakeUpGeZiXYList(cells = [], width, height, takeUpGeZiXYs, angle: 0);
        var fromUpperLeft = local * Sprite.PixelsPerUnit / GeZiSize + new Vector2(width, -height) / 2;
        return cells.Contains(new Vector2(MathF.Floor(fromUpperLeft.X), MathF.Ceiling(fromUpperLeft.Y)));
    }

    /// <summary>Shows or hides the glow of the item's quality.</summary>
    public void SetItemStaticEffectState(bool show, bool inMask = false)
    {
        foreach (var glow in Transform.Children) glow.SceneObject.SetActive(show);
        if (show) UISystemNotify.Instance?.ShowBackpackItemQualityEffect(ItemId, Transform, inMask);
    }
}
