namespace ScriptsGame.Util;

/// <summary>One attribute with its amount that pops up on an item and drifts away, or the word that the item is out of stamina.</summary>
public sealed partial class ItemGotAttrSpriteEffectCtrl : Component
{
    const float EndAlpha = .65f;

    static readonly Vector3 Drift = new(.1f);

    public SpriteRenderer spriteRendererAttr = null!;
    public Label TextVal = null!;
    public Label TextStaminaOutOfUsage = null!;
    public float duration = 1;

    /// <summary>The number counts the effects on the same item from 1, and keeps them apart.</summary>
    public void ShowChange(int changeVal, Vector3 beginPos, SpriteRenderer? sprite, int seqIndex)
    {
        if (changeVal == 0) return;
        ShowParts(picture: sprite != null, amount: true);
        spriteRendererAttr.Sprite = sprite?.Sprite;
        TextVal.Text = FormattableString.Invariant($"{changeVal:+0;-0}");

        var start = Transform.Position = beginPos + new Vector3(OffsetOf(Math.Max(seqIndex, 1)), 0);
        Transform.TweenPath([start + Drift / 2 + Vector3.UnitY * Drift.Length() / 2, start + Drift], duration);
        spriteRendererAttr.TweenAlpha(EndAlpha, duration).Eased(Ease.Linear);
        TextVal.TweenAlpha(EndAlpha, duration).Eased(Ease.Linear);
        Transform.TweenScale(1.3f, .3f * duration).Then(() => Transform.TweenScale(.75f, .7f * duration).Then(SceneObject.Destroy));
    }

    public void ShowStaminaOutOfUsageEffect()
    {
        ShowParts(picture: false, amount: false);
        TextStaminaOutOfUsage.Transform.ShakeAngles(new Vector3(0, 0, 60), .5f).Then(SceneObject.Destroy);
        TextStaminaOutOfUsage.Transform.ShakeScale(Vector3.One, .45f);
    }

    // The first lands near the middle, the next two above and below, two more right and left, and the rest anywhere.
    static Vector2 OffsetOf(int number)
    {
        var reach = .1f * number;
        var side = number % 2 == 0 ? reach : -reach;
        return number switch
        {
            1 => new(Within(reach), Within(reach)),
            2 or 3 => new(Within(reach), side),
            4 or 5 => new(side, Within(reach)),
            _ => new(Within(.3f), Within(.45f)),
        };

        static float Within(float most) => Chance.ForLooks.Range(-most, most);
    }

    void ShowParts(bool picture, bool amount)
    {
        spriteRendererAttr.SceneObject.SetActive(picture);
        TextVal.SceneObject.SetActive(amount);
        TextStaminaOutOfUsage.SceneObject.SetActive(!amount);
        SceneObject.SetActive(true);
    }
}
