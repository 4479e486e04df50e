namespace Velk.UI;

/// <summary>
/// Remembers where a popping root belongs: read from one that still moves, the place would creep with every pop. A window may pop up in a
/// pause, and must not stay invisible there, so game time doesn't count.
/// </summary>
sealed class PopMotion : Component
{
    const float FadeShare = .3f;

    Vector2 rest;
    Tween? motion;

    /// <summary>Lets a root swing up into its place from below, fading in if it has a canvas group.</summary>
    public static void Play(Transform root, float beginAlpha = 0, float depth = 40, float seconds = 1.5f, Ease ease = Ease.OutElastic)
    {
        root.SceneObject.GetOrAddComponent<PopMotion>().Swing(depth, seconds, ease);
        FadeIn(root, beginAlpha, seconds);
    }

    /// <summary>The fade that goes with the first part of a motion.</summary>
    public static void FadeIn(Transform root, float beginAlpha, float motionSeconds)
    {
        if (beginAlpha >= 1 || root.GetComponent<CanvasGroup>() is not { } group) return;
        group.StopTweens();
        (group.FadesAsOne, group.Alpha) = (true, beginAlpha);
        group.TweenAlpha(1, FadeShare * motionSeconds).OnSeenTime();
    }

    void Swing(float depth, float seconds, Ease ease)
    {
        if (motion is not { IsDone: false }) rest = Transform.AnchoredPosition;
        Transform.StopTweens();
        Transform.AnchoredPosition = rest - new Vector2(0, depth);
        motion = Transform.TweenAnchoredPosition(rest, seconds).Eased(ease).OnSeenTime();
    }
}
