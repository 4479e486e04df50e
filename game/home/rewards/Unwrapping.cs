/*
 * Plays the opening of a present, with no call needed but enabling the object. OnEnable shows the
 * wrapped look and starts a shake and a squash of equal length; when the squash ends, Open swaps
 * the looks, lets the opened one spring to size and plays the sound.
 */
namespace Zolm.Logic.Ui;

/// <summary>A present rattles for a moment, ducks, and springs open: each time it is enabled.</summary>
public sealed class Unwrapping : Component
{
    public Transform Wrapped = null!;
    public Transform Opened = null!;

    /// <summary>Light and confetti, activated as it opens.</summary>
    public SceneObject Celebration = null!;

    public float Seconds = .5f;

    static readonly Vector3 Ducked = new(1.14f, .8f, 1);
    static readonly Vector3 Stretched = new(.7f, 1.2f, 1);
    static readonly Vector3 Rattle = new(0, 0, 10);

    protected override void OnEnable()
    {
        Show(isOpen: false);
        Wrapped.StopTweens();
        // The squash of an earlier opening ends at Ducked, so without this reset a second one
        // would start already squashed.
        Wrapped.LocalScale = Vector3.One;
        Wrapped.ShakeAngles(Rattle, Seconds, vibrations: 14);
        // Ease.InBack first pulls slightly the other way, so the present stretches before it
        // ducks.
        Wrapped.TweenScale(Ducked, Seconds).Eased(Ease.InBack).Then(Open);
    }

    void Open()
    {
        Show(isOpen: true);
        Opened.LocalScale = Stretched;
        Opened.TweenScale(1, .9f).Eased(Ease.OutElastic);
        GameSoundManager.Instance.PlaySfxCardGot();
    }

    void Show(bool isOpen)
    {
        Wrapped.SceneObject.SetActive(!isOpen);
        Opened.SceneObject.SetActive(isOpen);
        Celebration.SetActive(isOpen);
    }
}
