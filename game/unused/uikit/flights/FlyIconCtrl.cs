namespace ScriptsGame.Util;

/// <summary>A plain flyer: after a random wait it moves to a point, shrinks and pales on the second half, and destroys itself.</summary>
public sealed class FlyIconCtrl : Component
{
    public Image icon = null!;
    public float minFlyTime = .7f;
    public float maxFlyTime = 1.1f;
    public float maxBeginDelayTime = .3f;

    /// <summary>Flies a picture between two points of the world.</summary>
    public void DoFly(Sprite sprite, Vector3 fromPos, Vector3 toPos)
    {
        icon.Sprite = sprite;
        icon.Alpha = 1;
        Transform.Size = icon.NativeSize;
        Transform.Position = fromPos;
        Transform.LocalScale = Vector3.One;

        var half = Chance.ForLooks.Range(minFlyTime, maxFlyTime) / 2;
        var delay = maxBeginDelayTime > 0 ? Chance.ForLooks.Range(.05f, maxBeginDelayTime) : 0;
        Transform.TweenPosition(toPos, 2 * half).Delayed(delay).Then(SceneObject.Destroy);
        Transform.TweenScale(.5f, half).Delayed(delay + half);
        icon.TweenAlpha(.5f, half).Delayed(delay + half);
    }
}
