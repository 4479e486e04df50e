namespace Pip.Engine;

/// <summary>A gleam that sweeps over the image of its own object, anew each time it is enabled.</summary>
public sealed class Shine : Visual
{
    const float Slant = -MathF.PI / 8;

    Image? image;
    double startedAt;

    public Shine() => Alpha = .55f;

    /// <summary>How long one sweep takes.</summary>
    public float Seconds { get; set; } = .7f;

    /// <summary>The seconds from one sweep's start to the next; at 0 there is only one.</summary>
    public float Interval { get; set; } = 4;

    /// <summary>Of the broad stripe, in canvas units; a narrow one follows it.</summary>
    public float Width { get; set; } = 56;

    /// <summary>Begins a sweep now.</summary>
    public void Play() => startedAt = World.Current.Clock.GameTime;

    protected override void OnEnable()
    {
        image = GetComponent<Image>();
        Play();
    }

    protected internal override void Draw(IPainter painter)
    {
        var elapsed = World.Current.Clock.GameTime - startedAt;
        var progress = (float)(Interval > 0 ? elapsed % Interval : elapsed) / Seconds;
        if (progress >= 1 || image is not { IsRunning: true, Material: not Material.Grey }) return;

        var rect = Transform.Rect;
        var reach = (rect.Width + rect.Height) / 2 + 2 * Width;
        var x = float.Lerp(-reach, reach, progress * progress * (3 - 2 * progress));
        var placement = Matrix3x2.CreateRotation(Slant) * Matrix3x2.CreateTranslation(rect.Center + new Vector2(x, 0));
        foreach (var stripe in (ReadOnlySpan<Rect>)[new(0, -reach, Width, 2 * reach), new(-Width * .6f, -reach, Width * .3f, 2 * reach)])
        {
            painter.BeginCut(stripe, placement);
            image.Draw(painter, Color with { A = Alpha * image.Alpha }, Material.Flash);
            painter.EndCut();
        }
    }
}
