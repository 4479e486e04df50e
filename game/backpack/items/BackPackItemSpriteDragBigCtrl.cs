/*
 * Copies the item's picture and enlarged scale once on waking, then turns sideways speed into a
 * smoothed tilt each late frame.
 */
namespace Zolm.Logic.Ui;

/// <summary>The larger copy that stands in for an item under the finger. It leans a little as it is carried sideways.</summary>
public sealed class BackPackItemSpriteDragBigCtrl : Component
{
    public const float ItemGrowth = 1.05f;

    const float BagGrowth = 1.03f;
    const float DegreesPerSpeed = .5f;
    const float MostDegrees = 6;
    const float LeanDecay = 14;

    float lastX;
    float lean;

    protected override void OnWake()
    {
        var item = Transform.Parent!.Find("ItemSprite")!;
        GetComponent<SpriteRenderer>()!.Sprite = item.GetComponent<SpriteRenderer>()!.Sprite;
        Transform.LocalScale = item.LocalScale * (item.SceneObject.Tag == BackPackItemGeZiCtrl.TAG_ITEM_BAG ? BagGrowth : ItemGrowth);
    }

    /// <summary>
    /// Starting from the current position keeps movement made while disabled from counting as
    /// speed.
    /// </summary>
    protected override void OnEnable() => (lastX, lean, Transform.LocalAngle) = (Transform.Position.X, 0, 0);

    protected override void OnLateUpdate()
    {
        var (x, seconds) = (Transform.Position.X, Time.RealDeltaTime);
        if (seconds <= 0) return;
        // The lean opposes the movement; 12 units per second already reach the 6 degree limit.
        var wanted = Math.Clamp((lastX - x) / seconds * DegreesPerSpeed, -MostDegrees, MostDegrees);
        // The exponential keeps the easing independent of frame rate: after 1/60 s about 79% of
        // the old lean's gap remains.
        Transform.LocalAngle = lean = float.Lerp(wanted, lean, MathF.Exp(-LeanDecay * seconds));
        lastX = x;
    }
}
