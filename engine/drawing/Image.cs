namespace Pip.Engine;

/// <summary>How a picture covers a rectangle of another size.</summary>
public enum ImageType
{
    /// <summary>Cut in nine: the corners keep their size, edges and middle stretch. Without borders, all stretches.</summary>
    Sliced,

    /// <summary>Stretched as a whole, whatever its borders.</summary>
    Plain,

    /// <summary>Like <see cref="Sliced"/>, but edges and middle repeat a whole number of times.</summary>
    Tiled,
}

/// <summary>The way in which a partly filled image grows. Sectors begin at the top.</summary>
public enum FillDirection
{
    Right,
    Left,
    Up,
    Down,
    Clockwise,
    CounterClockwise,
}

/// <summary>A picture on the screen, or without one a rectangle of flat colour.</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite { get; set; }

    public ImageType Type { get; set; }

    /// <summary>Draws the whole picture as large as fits, in the middle of the rectangle.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>Units to a pixel of the borders and tiles.</summary>
    public float BorderScale { get; set; } = 1;

    public FillDirection Fill { get; set; }

    /// <summary>From 0 to 1. A bar that is cut in nine gets shorter and keeps both its ends; any other is cut off.</summary>
    public float FillAmount
    {
        get;
        set => field = value > 0 ? Math.Min(value, 1) : 0;
    } = 1;

    /// <summary>Above 0, the pointer passes through the pixels that are clearer than this.</summary>
    public float LeastAlphaToTouch { get; set; }

    /// <summary>The size of the rectangle in which the picture has one pixel to a unit.</summary>
    public Vector2 NativeSize => Sprite == null ? default : Sprite.Size - new Vector2(2 * Sprite.Overhang);

    internal override Sprite? NeededPicture => Sprite;

    /// <summary>Nothing behind its rectangle shows through. Of a picture that is known only once it has been drawn.</summary>
    internal bool IsOpaque => Alpha >= 1 && FillAmount == 1 && !KeepAspect && Material != Material.Additive
        && Sprite is null or { IsDestroyed: false, Texture.IsOpaque: true };

    public void SetNativeSize()
    {
        if (Sprite != null) Transform.Size = NativeSize;
    }

    public override bool Contains(Vector2 local)
    {
        if (LeastAlphaToTouch <= 0 || Sprite == null) return base.Contains(local);
        var picture = Stretched(Transform.Rect);
        return picture.Contains(local) && Sprite.AlphaAt((local - picture.Min) / picture.Size * Sprite.Size) >= LeastAlphaToTouch;
    }

    protected internal override void OnTemplateLoaded()
    {
        var stretch = Transform.Size / NativeSize;
        if (Sprite?.Border == default(Vector4)) Sprite.NoteShownAt(Math.Min(stretch.X, stretch.Y) * Transform.WorldScale.X);
    }

    protected internal override void Draw(IPainter painter) => Draw(painter, Color, Material);

    internal void Draw(IPainter painter, Color tint, Material material)
    {
        var rect = Transform.Rect;
        if (FillAmount == 0 || rect.Width <= 0 || rect.Height <= 0 || Sprite is { IsDestroyed: true }) return;

        if (Fill >= FillDirection.Clockwise && FillAmount < 1)
            Sector.Draw(painter, Sprite, Stretched(rect), Fill == FillDirection.Clockwise ? FillAmount : -FillAmount, tint, material);
        else if (Sprite is null)
            painter.FillRect(Filled(rect), tint, material);
        else if (KeepAspect || Type == ImageType.Plain || (Type == ImageType.Sliced && Sprite.Border == default))
            painter.DrawPart(Sprite, Filled(new Rect(default, Sprite.Size)), Filled(Stretched(rect)), tint, material);
        else
            new NineSlices(Sprite, Filled(rect), BorderScale, Type == ImageType.Tiled).Draw(painter, tint, material);
    }

    /// <summary>Where the whole picture lies, overhang included.</summary>
    Rect Stretched(Rect rect)
    {
        if (Sprite is null) return rect;
        var scale = rect.Size / NativeSize;
        var size = Sprite.Size * (KeepAspect ? new Vector2(Math.Min(scale.X, scale.Y)) : scale);
        return new Rect(rect.Center - size / 2, size);
    }

    Rect Filled(Rect whole)
    {
        var size = whole.Size * (Fill is FillDirection.Up or FillDirection.Down ? new Vector2(1, FillAmount) : new Vector2(FillAmount, 1));
        return new Rect(Fill is FillDirection.Left or FillDirection.Down ? whole.Max - size : whole.Min, size);
    }
}
