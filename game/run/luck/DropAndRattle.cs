namespace Zolm.Logic.Ui.Battle;

/// <summary>Lets its object drop into its place when it is enabled, and then rattle again and again as if something wanted out.</summary>
public sealed class DropAndRattle : Component
{
    const float RattleSeconds = .45f;

    public float Height = 600;
    public float Seconds = .35f;

    /// <summary>Seconds of rest before each rattle.</summary>
    public float Pause = .3f;

    Vector2 place;

    protected override void OnWake() => place = Transform.AnchoredPosition;

    protected override void OnEnable() => StartTask(Move());

    IEnumerator Move()
    {
        Transform.StopTweens();
        (Transform.AnchoredPosition, Transform.LocalScale, Transform.LocalAngle) = (place + new Vector2(0, Height), Vector3.One, 0);
        yield return Transform.TweenAnchoredPosition(place, Seconds).Eased(Ease.InQuad);
        GameSoundManager.Instance.PlaySfxBackpackItemDropDown();
        Transform.TweenScale(new Vector3(1.18f, .8f, 1), .09f).Looped(2, backAndForth: true);
        while (true)
        {
            yield return new WaitForSeconds(Pause);
            yield return Transform.ShakeAngles(new Vector3(0, 0, 9), RattleSeconds, vibrations: 6);
        }
    }
}
