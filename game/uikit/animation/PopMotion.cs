namespace Zolm.Logic.Ui.Animation;

/// <summary>Remembers where a popping root belongs: read from one that still moves, the place would creep with every pop.</summary>
sealed class PopMotion : Component
{
    Vector2 rest;
    Tween? motion;

    public void Play(float depth, float seconds, Ease ease)
    {
        if (motion is not { IsDone: false }) rest = Transform.AnchoredPosition;
        Transform.StopTweens();
        Transform.AnchoredPosition = rest - new Vector2(0, depth);
        motion = Transform.TweenAnchoredPosition(rest, seconds).Eased(ease);
    }
}
