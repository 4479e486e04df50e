namespace Zolm.Logic.Ui.Animation;

/// <summary>Lets the figure on its object jump for joy when it is told to, and then stand again.</summary>
public sealed class HappyHop : Component
{
    const string Cheer = "cheer";

    Skeleton Figure => GetComponent<Skeleton>()!;

    public void Play()
    {
        if (IsRunning) Figure.Play(Cheer);
    }

    protected override void OnWake() => Figure.Ended += motion =>
    {
        if (motion == Cheer) Figure.Play("stand", loop: true);
    };
}
