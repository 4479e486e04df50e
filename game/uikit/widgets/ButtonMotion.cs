namespace Zolm.Logic.Ui;

/// <summary>
/// How a button answers the pointer: it lights up under it, its lip goes in, and it springs back once it would hear the next click. One
/// that has just come under the pointer lights up once it hears. It moves only its face, so the button itself is free for other motions,
/// and it runs on real time, so it answers while the game stands still.
/// </summary>
public sealed class ButtonMotion : Component
{
    public Button Button = null!;
    public Image Face = null!;

    /// <summary>Takes the place of the face's picture while the button is held.</summary>
    public Sprite? PressedSprite;

    /// <summary>What stands on the face; it sinks by <see cref="Travel"/>.</summary>
    public Transform? Content;

    public float Travel;

    /// <summary>Shown while the pointer rests on the button.</summary>
    public SceneObject? Highlight;

    /// <summary>Draws the eye to the next thing to press, unless that is grey or switched off.</summary>
    public bool Breathes;

    const float PressSeconds = .06f;
    const float ReleaseSeconds = .16f;
    const float PressedScale = .96f;
    const float Overshoot = .075f;
    const float BreathSeconds = 1.8f;
    const float BreathDepth = .03f;

    Sprite? restingSprite;
    bool isDown;
    float sinceChange;

    protected override void OnEnable() => sinceChange = ReleaseSeconds;

    protected override void OnDisable() => SetDown(false);

    protected override void OnUpdate()
    {
        var isDeaf = Button.IsDeaf;
        SetDown(Button.IsPressed || (isDeaf && (isDown || Pointer.IsHeld)));
        sinceChange += Time.RealDeltaTime;
        Highlight?.SetActive(Button.IsHovered && !isDown && !isDeaf);
        Face.Transform.LocalScale = new Vector3(new Vector2(CurrentScale()), 1);
    }

    void SetDown(bool down)
    {
        if (down == isDown) return;
        (isDown, sinceChange) = (down, 0);
        Content?.AnchoredPosition += new Vector2(0, down ? -Travel : Travel);
        if (PressedSprite == null) return;
        if (down) (restingSprite, Face.Sprite) = (Face.Sprite, PressedSprite);
        else if (Face.Sprite == PressedSprite) Face.Sprite = restingSprite;
    }

    float CurrentScale()
    {
        if (isDown) return float.Lerp(1, PressedScale, Ease.OutQuad.At(sinceChange / PressSeconds));
        if (sinceChange < ReleaseSeconds)
        {
            var share = sinceChange / ReleaseSeconds;
            return float.Lerp(PressedScale, 1, share) + Overshoot * float.SinPi(share);
        }
        if (!Breathes || !Button.Interactable || UiUtil.IsImageGray(Face)) return 1;
        return 1 + BreathDepth * (1 - float.CosPi(2 * (sinceChange - ReleaseSeconds) / BreathSeconds)) / 2;
    }
}
