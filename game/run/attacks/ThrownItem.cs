namespace Zolm.Logic.Ui.Battle;

/// <summary>An item in battle: it flies without its plate, trails its quality's colour, and sticks a moment where it hits.</summary>
public sealed class ThrownItem : Component
{
    const float StickSeconds = .26f;
    const float StuckScale = 1.3f;

    public SpriteRenderer Picture = null!;
    public RibbonTrail Trail = null!;

    /// <summary>The trail's colour, by quality from 1.</summary>
    public Color[] QualityColors = [];

    /// <summary>Of a picture at its largest.</summary>
    public float Size = 1;

    /// <summary>Degrees a second, like <see cref="rotationForceMax"/> and <see cref="UpThrowSmoothForce"/>.</summary>
    public float rotationForceMin = 250;

    public float rotationForceMax = 350;
    public float UpThrowSmoothForce = 100;
    public Ease UpEase = Ease.OutCubic;

    /// <summary>Items that are tossed together fan out by up to this much to each side.</summary>
    public float TossSpread = 2;

    Motion motion;
    float age;
    float spin;
    float riseSeconds;
    Vector2 tossTop;

    public bool HasPicture => Picture.Sprite != null;

    /// <summary>The asset of an item's picture on the battlefield.</summary>
    public static string PictureOf(BackpackItemConf item) => $"effects/thrown/{item.Icon}.png";

    /// <summary>Calls back whether or not the picture could be loaded.</summary>
    public void Load(BackpackItemConf item, Action done)
    {
        Hide();
        Trail.Color = QualityColors.ElementAtOrDefault(item.Quality - 1);
        KeptAssets.Load<Sprite>(PictureOf(item), picture =>
        {
            Picture.Sprite = picture;
            done();
        });
    }

    public void FlySpinning() => Begin(Motion.Flying, Chance.ForLooks.Range(rotationForceMin, rotationForceMax));

    /// <summary>Flies with its top ahead.</summary>
    public void FlyPointing(Vector3 way)
    {
        Begin(Motion.Flying, degreesPerSecond: 0);
        Picture.Transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Z + way.Y, way.X)) - 90;
    }

    public void Land() => (motion, age, spin) = (Motion.Stuck, 0, 0);

    /// <summary>Rises for some seconds and falls back for as many.</summary>
    public void Toss(float height, float seconds)
    {
        Begin(Motion.Tossed, UpThrowSmoothForce);
        (riseSeconds, tossTop) = (seconds, new Vector2(Chance.ForLooks.Range(-TossSpread, TossSpread), height));
        Picture.Transform.LocalScale = Vector3.Zero;
    }

    public void Hide()
    {
        motion = Motion.Hidden;

        // The trail as well: it would follow the field when that slides away for the night.
        Picture.Enabled = Trail.Enabled = false;
    }

    protected override void OnLateUpdate()
    {
        if (motion == Motion.Hidden) return;
        age += Time.DeltaTime;
        Picture.Transform.LocalAngle += spin * Time.DeltaTime;
        if (motion == Motion.Stuck) Stick(age / StickSeconds);
        else if (motion == Motion.Tossed) RiseAndFall(age / riseSeconds);
    }

    void Begin(Motion next, float degreesPerSecond)
    {
        (motion, age, spin) = (next, 0, degreesPerSecond);
        (Picture.Transform.LocalPosition, Picture.Transform.LocalAngle) = (Vector3.Zero, 0);
        Picture.Transform.LocalScale = new Vector3(Size);
        (Picture.Enabled, Trail.Enabled) = (true, next == Motion.Flying);
    }

    void Stick(float share)
    {
        Picture.Transform.LocalScale = new Vector3(Size * StuckScale * (1 - Ease.InQuart.At(share)));
        if (share >= 1) Hide();
    }

    void RiseAndFall(float rises)
    {
        var up = UpEase.At(1 - Math.Abs(1 - rises));
        Picture.Transform.LocalPosition = new Vector3(tossTop * up, 0);
        Picture.Transform.LocalScale = new Vector3(Size * Math.Min(1, 2 * up));
        if (rises >= 2) Hide();
    }

    enum Motion
    {
        Hidden,
        Flying,
        Stuck,
        Tossed,
    }
}
