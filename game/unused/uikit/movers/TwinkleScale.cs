namespace Zolm.Logic.Ui;

/// <summary>Pulses its object's scale from <see cref="b"/> to <see cref="a"/> and back, each time that it is enabled.</summary>
public sealed class TwinkleScale : Component
{
    public Vector3 a;
    public Vector3 b;

    /// <summary>The seconds of half a pulse.</summary>
    public float time = 1;

    /// <summary>The halves to play; -1 never ends.</summary>
    public int count = 2;

    public bool overIsHide;

    Tween? pulse;

    public void Play()
    {
        pulse?.Stop();
        Transform.LocalScale = b;
        pulse = Transform.TweenScale(a, time).Eased(Ease.Linear)
            .Looped(count == -1 ? Tween.Endless : Math.Max(count, 1), backAndForth: true).Then(() => SceneObject.SetActive(!overIsHide));
    }

    protected override void OnEnable() => Play();

    protected override void OnDisable() => pulse?.Stop();
}
