namespace Zolm.Logic.Ui;

/// <summary>What nearly every screen needs: pictures, grey states, the standard hints and the shared panels.</summary>
public static partial class UiUtil
{
    /// <summary>Draws an image that may be missing in grey, or in its colours.</summary>
    public static void SetImageNormalOrGrayState(Image? image, bool gray) =>
        image.OrNull()?.Material = gray ? Material.Grey : Material.Normal;

    public static bool IsImageGray(Image? image) => image is { Material: Material.Grey };

    /// <summary>Greys the button's picture, or gives it its colours back; it answers a press either way.</summary>
    public static void UpdateButtonImageGrayIfNeeded(Button button, bool gray) => SetImageNormalOrGrayState(button.TargetImage, gray);

    /// <summary>The same with all that stands on the button.</summary>
    public static void GreyOut(Button button, bool isGrey)
    {
        foreach (var part in button.GetComponentsInChildren<Image>()) SetImageNormalOrGrayState(part, isGrey);
    }

    /// <summary>A button that isn't allowed is grey and, unlike one that is only greyed, takes no tap.</summary>
    public static void AllowButton(Button button, bool isAllowed)
    {
        button.Interactable = isAllowed;
        UpdateButtonImageGrayIfNeeded(button, gray: !isAllowed);
    }

    /// <summary>Grey while the player can't pay so many diamonds.</summary>
    public static void RefreshButtonNormalOrGrayStateByOwnDiamond(Image buttonImage, long costNum) =>
        SetImageNormalOrGrayState(buttonImage, !Purse.CanPay(ItemConf.Money, costNum));

    /// <summary>Shows or hides an object that may be missing.</summary>
    public static void SetSceneObjectActiveSilently(SceneObject? go, bool active) => go.OrNull()?.SetActive(active);

    /// <summary>Hides and shows an object, so that its effects and animations begin anew.</summary>
    public static void Restart(SceneObject? go)
    {
        SetSceneObjectActiveSilently(go, false);
        SetSceneObjectActiveSilently(go, true);
    }

    /// <summary>Destroys the children, the last one first: at once, or at the end of the frame.</summary>
    public static void RemoveAllChildren(Transform trans, bool immediate = false)
    {
        for (var index = trans.ChildCount - 1; index >= 0; index--)
        {
            var child = trans.GetChild(index).SceneObject;
            if (immediate) child.DestroyNow();
            else child.Destroy();
        }
    }

    /// <inheritdoc cref="UiAnimationUtil.ShowUIPopAnimation"/>
    public static void ShowUIPopAnimation(
        Transform uiRootTransform, float beginAlpha = 0, float defaultFirstMoveDownY = 40, float animationTime = 1.5f,
        Ease ease = Ease.OutElastic) =>
        UiAnimationUtil.ShowUIPopAnimation(uiRootTransform, beginAlpha, defaultFirstMoveDownY, animationTime, ease);

    /// <summary>Flies icons between two points of the world, without changing the number on any bar.</summary>
    public static void ShowIconFlyEffect(
        Sprite? icon, int itemId, int flyCount, Vector3 beginPos, Vector3 toPos, int screenBeginFlyRange) =>
        UISystemNotify.Instance?.ShowIconFlyEffect(null, icon, itemId, flyCount, beginPos, toPos, screenBeginFlyRange);

    /// <summary>Flies a copy of an image's picture to another object, if both are there.</summary>
    public static void FlyCopy(Image image, Transform? to)
    {
        if (to != null && image.Sprite is { } picture) ShowIconFlyEffect(picture, 0, 1, image.Transform.Position, to.Position, 0);
    }

    /// <summary>Moves an object back into a range that it has left, as far as it fits there.</summary>
    public static void KeepInside(Transform target, Transform range)
    {
        var room = range.BoundsIn(target.Parent!);
        var (least, most, at) = (room.Min + target.Size / 2, room.Max - target.Size / 2, target.LocalPosition);
        target.LocalPosition = at with { X = Limit(at.X, least.X, most.X), Y = Limit(at.Y, least.Y, most.Y) };

        // Not Math.Clamp, which throws for what is larger than its range.
        static float Limit(float value, float least, float most) => value < least ? least : Math.Min(value, most);
    }
}
