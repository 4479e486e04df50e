namespace Zolm.Logic.Ui.Animation;

/// <summary>Lets its object spring from nothing to full size when it is enabled, a little later than the sibling before it.</summary>
public sealed class PopInTurn : Component
{
    /// <summary>Those further on in a long row come together: nobody should wait for them.</summary>
    const int LastTurn = 8;

    /// <summary>Seconds before the first one's turn.</summary>
    public float Delay;

    public float Seconds = .35f;
    public float SecondsApart = .08f;

    protected override void OnEnable()
    {
        Transform.StopTweens();
        Transform.LocalScale = Vector3.Zero;
        var turn = Delay + Math.Min(Transform.SiblingIndex, LastTurn) * SecondsApart;
        Transform.TweenScale(1, Seconds).Eased(Ease.OutBack).Delayed(turn).OnSeenTime();
    }
}
