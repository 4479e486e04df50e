namespace Zolm.Logic.Ui;

public static partial class UiUtil
{
    /// <summary>Shows a backpack item as a flat picture within a size; a smaller one grows to it only when asked.</summary>
    public static void LoadBackpackItemSpriteImageOnly(int itemId, Image image, Vector2 imageOriginalSizeDelta, bool autoFitBestLaSheng)
    {
        image.SceneObject.SetActive(false);
        PictureRequest.Load<SceneObject>(image, ItemTemplatePath(itemId), PictureIn,
            () => image.Transform.Size = SizeWithin(imageOriginalSizeDelta, image.NativeSize, autoFitBestLaSheng));

        static Sprite? PictureIn(SceneObject template) => template.Transform.Find("ItemSprite")?.GetComponent<SpriteRenderer>()?.Sprite;
    }

    /// <summary>The size of a picture in a room, in its own proportions; a smaller one grows to the room only when asked.</summary>
    public static Vector2 SizeWithin(Vector2 room, Vector2 own, bool grows) =>
        grows || room.X < own.X || room.Y < own.Y ? Fitted(own, room) : own;

    /// <summary>Puts a backpack item under a root, only to be looked at. A tap runs the callback, or else describes the item.</summary>
    public static void LoadBackpackItemSpriteForUIDisplay(
        int backpackItemId, Transform itemRootTransform, bool visibleInsideMask = false, Action? callback = null)
    {
        if (ItemTemplatePath(backpackItemId) is not { } path) return;
        // Whoever empties the root while the item is loading destroys this mark, and so calls the item off.
        var awaited = new SceneObject("Awaited", itemRootTransform);
        KeptAssets.Load<SceneObject>(path, template =>
        {
            if (awaited == null) return;
            awaited.DestroyNow();
            if (template == null) return;
            var item = template.CopyTo(itemRootTransform, template.Name);
            item.Transform.LocalPosition = Vector3.Zero;
            foreach (var sprite in item.GetComponentsInChildren<SpriteRenderer>(includeInactive: true))
                sprite.InsideMaskOnly |= visibleInsideMask;
            BackPackGeZiUtil.SetBackpackItemQianRuKongsShowState(item.Transform, show: false);

            var itemCtrl = item.GetComponentInChildren<BackPackItemGeZiCtrl>()!;
            itemCtrl.ItemId = backpackItemId;
            itemCtrl.SetItemStaticEffectState(show: true, visibleInsideMask);
            var input = itemCtrl.GetSpriteDragClick();
            input.enableDragging = false;
            input.SetPointClickCallback(callback != null ? _ => callback() : _ => ShowUIBackPackItemDescription(itemCtrl.ItemId));
        });
    }

    /// <summary>Shows a copy of a skill's icon under a parent; a tap on it opens the given description.</summary>
    public static void LoadSkillIconItemInParent(
        SceneObject skillIconTemplate, Transform iconParent, int skillId, ProfileSkillDescCtrl? descCtrl)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) is not { } skill) return;
        var icon = skillIconTemplate.CopyTo(iconParent);
        icon.Transform.Position = iconParent.Position;
        icon.Transform.LocalScale = Vector3.One;
        icon.GetComponent<PlayerProfileSkillIconCtrl>()?.RefreshContent(skill, descCtrl);
        icon.SetActive(true);
    }

    static string? ItemTemplatePath(int itemId) =>
        BackpackItemConfTable.Instance.GetRecord(itemId) is { } row ? BackpackItemConf.TemplateFolder + row.Template : null;
}
