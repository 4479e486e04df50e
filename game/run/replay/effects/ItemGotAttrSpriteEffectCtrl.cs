/*
 * Plays one of two pop-ups on a copy made by ItemGotAttrSpriteEffectManager: a changed attribute
 * that drifts and fades, or a shaking notice of missing stamina. Each copy serves for one Show
 * call, since both end by destroying the scene object.
 */
namespace ScriptsGame.Util;

/// <summary>One pop-up over an item. It destroys itself at its end.</summary>
public sealed class ItemGotAttrSpriteEffectCtrl : Component
{
    static readonly Vector3 Drift = new(.1f);

    public Image spriteRendererAttr = null!;
    public Label TextVal = null!;
    public Label TextStaminaOutOfUsage = null!;
    public float duration = 1;

    /// <summary>The effect's number among those on the same item, from 1, keeps it clear of them.</summary>
    public void ShowAttrChangeEffect(int changeVal, Vector3 beginPos, Sprite sprite, int seqIndex)
    {
        spriteRendererAttr.Sprite = sprite;
        TextVal.Text = changeVal > 0 ? $"+{changeVal}" : $"{changeVal}";
        var from = Transform.Position = beginPos + new Vector3(OffsetOf(seqIndex), 0);
        Transform.TweenPath([from + Drift / 2 + Vector3.UnitY * Drift.Length() / 2, from + Drift], duration);
        GetComponent<CanvasGroup>()!.TweenAlpha(.65f, duration).Eased(Ease.Linear);
        // The two scalings take .3 and .7 of the duration, so the object is destroyed just as the
        // drift and the fade end.
        Transform.TweenScale(1.3f, .3f * duration).Then(() => Transform.TweenScale(.75f, .7f * duration).Then(SceneObject.Destroy));
    }

    public void ShowStaminaOutOfUsageEffect()
    {
        spriteRendererAttr.SceneObject.SetActive(false);
        TextVal.SceneObject.SetActive(false);
        TextStaminaOutOfUsage.SceneObject.SetActive(true);
        TextStaminaOutOfUsage.Transform.ShakeAngles(new Vector3(0, 0, 60), .5f).Then(SceneObject.Destroy);
        TextStaminaOutOfUsage.Transform.ShakeScale(Vector3.One, .45f);
    }

    /// <summary>
    /// Number 1 stays within .1 of the item on both axes. Numbers 2 and 3 go .2 up and .3 down, 4
    /// and 5 go .4 right and .5 left, with chance on the other axis; from 6 on both axes are
    /// chance.
    /// </summary>
    static Vector2 OffsetOf(int number)
    {
        var reach = .1f * number;
        var side = number % 2 == 0 ? reach : -reach;
        return number switch
        {
            <= 1 => new(Within(reach), Within(reach)),
            <= 3 => new(Within(reach), side),
            <= 5 => new(side, Within(reach)),
            _ => new(Within(.3f), Within(.45f)),
        };
    }

    static float Within(float reach) => Chance.ForLooks.Range(-reach, reach);
}
