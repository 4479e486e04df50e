namespace Zolm.Logic.Ui;

/// <summary>
/// How an item looks under the finger: a little larger once pressed; above all others, with a long shadow, once lifted. The item itself
/// changes place and size at once, so that the board is never in between; only its large copy and its shadow glide after it.
/// </summary>
sealed class HeldLook(BackPackItemGeZiCtrl item)
{
    const float GrowSeconds = .09f;

    readonly SpriteRenderer sprite = item.GetComponent<SpriteRenderer>()!;
    readonly SceneObject? largeCopy = item.Root.Find("ItemSpriteDragBig")?.SceneObject;
    readonly SceneObject? shortShadow = item.Root.Find("ItemSpriteShadowSmall")?.SceneObject;
    readonly SceneObject? longShadow = item.Root.Find("ItemSpriteShadowBig")?.SceneObject;
    readonly Vector3 spriteScale = item.Transform.LocalScale;
    (Transform Part, Vector3 Position, Vector3 Scale)[]? gliders;
    Tween? glide;

    public void SetPressed(bool pressed)
    {
        if (largeCopy == null || glide is { IsDone: false }) return;
        largeCopy.SetActive(pressed);
        sprite.Alpha = pressed ? 0 : 1;
    }

    public void SetLifted(bool lifted)
    {
        glide?.Stop();
        Displace(default, 1);
        SetPressed(lifted);
        if (largeCopy == null) item.Transform.LocalScale = spriteScale * (lifted ? BackPackItemSpriteDragBigCtrl.ItemGrowth : 1);
        shortShadow?.SetActive(!lifted);
        longShadow?.SetActive(lifted);
        if (lifted) item.GetComponent<BackPackItemRenderLayerCtrl>()?.OnDragBegin();
        else item.GetComponent<BackPackItemRenderLayerCtrl>()?.OnDragEnd();
    }

    /// <summary>Lifts it. One that was smaller, in the box or in a socket, grows about the point at which it is held.</summary>
    public void Rise(float worldScaleBefore, Vector3 grip)
    {
        SetLifted(true);
        var share = worldScaleBefore / item.Root.WorldScale.X;
        Glide(grip * (1 - share), share, toShare: 1, GrowSeconds);
    }

    /// <summary>Sinks into the item's place from where it was let go.</summary>
    public void Sink(Vector3 positionBefore, float worldScaleBefore, float seconds)
    {
        SetLifted(true);
        var (offset, share) = (item.Root.InverseTransformPoint(positionBefore), worldScaleBefore / item.Root.WorldScale.X);
        Glide(offset, share, 1 / BackPackItemSpriteDragBigCtrl.ItemGrowth, seconds).Then(() => SetLifted(false));
    }

    Tween Glide(Vector3 fromOffset, float fromShare, float toShare, float seconds)
    {
        // Not before the first lift: the two take their sizes when they wake.
        gliders ??=
        [
            .. new[] { largeCopy, longShadow }.OfType<SceneObject>()
                .Select(part => (part.Transform, part.Transform.LocalPosition, part.Transform.LocalScale)),
        ];
        Show(0);
        return glide = new Tween(item, seconds, () => Show);

        void Show(float done) => Displace(fromOffset * (1 - done), float.Lerp(fromShare, toShare, done));
    }

    void Displace(Vector3 offset, float share)
    {
        foreach (var (part, position, scale) in gliders ?? []) (part.LocalPosition, part.LocalScale) = (position + offset, scale * share);
    }
}
