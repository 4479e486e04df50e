namespace Zolm.Logic.Ui.Battle;

/// <summary>The motion of a word that springs up somewhere, stays a moment and floats away.</summary>
static class FloatingHint
{
    public const float FloatSeconds = .9f;

    public static void SpringUp(Transform hint, Vector3 position)
    {
        hint.StopTweens();
        hint.Position = position;
        hint.LocalScale = new Vector3(.5f);
        hint.TweenScale(1.2f, .35f).Then(() => hint.TweenScale(.7f, 1).Eased(Ease.InQuint));
    }

    /// <summary>Rises by a height between the two, and hides.</summary>
    public static void FloatAway(Transform hint, int lowest, int highest, float delay) =>
        hint.TweenAnchoredY(hint.AnchoredPosition.Y + Chance.ForLooks.Range(lowest, highest), FloatSeconds)
            .Eased(Ease.OutBack).Delayed(delay).Then(() => hint.SceneObject.SetActive(false));
}
