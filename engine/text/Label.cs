namespace Pip.Engine;

/// <summary>The colours of a text. The outline's width and its drop are shares of the font size.</summary>
public readonly record struct TextInk(Color Top, Color? Bottom, Color Outline, float OutlineWidth, float Drop);

/// <summary>A text on the screen. Measuring needs no window.</summary>
public sealed class Label : Graphic
{
    const float LineHeight = 1.5f;
    const float Unlimited = float.PositiveInfinity;

    // Each question has a block of its own, so that asking one never makes another be set anew.
    TextBlock? shown;
    TextBlock? unwrapped;
    TextBlock? wrapped;

    public string Text
    {
        get;
        set => field = value ?? "";
    } = "";

    /// <summary>None takes <see cref="Font.Default"/>.</summary>
    public Font? Font { get; set; }

    public FontFace Face { get; set; }

    public float FontSize { get; set; } = 36;

    public Alignment Alignment { get; set; } = Alignment.Middle;

    /// <summary>Whether lines end at the rectangle's edge, and not only at line feeds.</summary>
    public bool Wrap { get; set; }

    /// <summary>Makes a text smaller that is too wide, or wraps into too many lines. A side of no length sets no limit.</summary>
    public bool ShrinkToFit { get; set; } = true;

    /// <summary>At 1, lines are one and a half font sizes apart.</summary>
    public float LineSpacing { get; set; } = 1;

    /// <summary>Shades each line from <see cref="Visual.Color"/> down to this.</summary>
    public Color? BottomColor { get; set; }

    public Color OutlineColor { get; set; } = Color.Clear;

    /// <summary>A share of the font size; half of it lies outside the letters.</summary>
    public float OutlineWidth { get; set; } = .17f;

    /// <summary>The outline is drawn a second time, lower by this share of the font size.</summary>
    public float Drop { get; set; } = .07f;

    /// <summary>Whether markup is read. Switch it off for text that comes from outside.</summary>
    public bool RichText { get; set; } = true;

    /// <summary>What <c>&lt;picture=name&gt;</c> can show, by the name of its file without the ending.</summary>
    public Sprite[] Pictures { get; set; } = [];

    /// <summary>The width before any wrapping or shrinking.</summary>
    public float PreferredWidth => Measure(ref unwrapped, Unlimited).X;

    /// <summary>The height at the rectangle's width, before any shrinking.</summary>
    public float PreferredHeight => PreferredHeightAt(Transform.Width);

    /// <summary>The text as it stands in the rectangle.</summary>
    public TextBlock Block
    {
        get
        {
            var room = new Vector2(Limit(Transform.Width), Limit(Transform.Height));
            var frame = FrameOf(Wrap ? room.X : Unlimited, ShrinkToFit ? room : new Vector2(Unlimited));
            return (shown ??= new TextBlock()).Set(Content, frame);
        }
    }

    /// <summary>What the letters take up, in the own space.</summary>
    public Rect TextRect => new(TopLeftOf(Block) - new Vector2(0, Block.Size.Y), Block.Size);

    internal TextInk Ink => new(Color with { A = 1 }, BottomColor, OutlineColor, OutlineWidth, Drop);

    TextContent Content => new(Text, Font.Override ?? Font.OrNull() ?? Font.Default, Face, RichText, Pictures);

    Vector2 Align => Alignment.Shares();

    public float PreferredHeightAt(float width) => (Wrap ? Measure(ref wrapped, Limit(width)) : Measure(ref unwrapped, Unlimited)).Y;

    /// <summary>The middle of a caret before the character at an index of the text, in the own space.</summary>
    public Vector2 CaretAt(int index) => TopLeftOf(Block) + Block.CaretAt(index);

    /// <summary>The index in the text whose caret is nearest to a point of the own space.</summary>
    public int IndexAt(Vector2 local) => Block.IndexAt(local - TopLeftOf(Block));

    protected override void OnEnable() => DrawOrder.Current.HasNewLabels = true;

    protected internal override void Draw(IPainter painter)
    {
        if (Text.Length == 0) return;
        var block = Block;
        var topLeft = TopLeftOf(block);
        painter.DrawText(block, topLeft, Ink, Alpha, Material);
        if (!block.HasPictures) return;

        foreach (ref readonly var letter in block.Letters)
        {
            if (letter.Picture is not { IsDestroyed: false } picture) continue;
            var size = new Vector2(letter.Glyph.Advance, Markup.PictureHeight) * block.FontSize;
            var target = new Rect(topLeft + block.PositionOf(letter) - new Vector2(0, size.Y / 2), size);
            painter.DrawPart(picture, new Rect(default, picture.Size), target, Color.White with { A = Alpha }, Material);
        }
    }

    static float Limit(float length) => length > 0 ? length : Unlimited;

    Vector2 Measure(ref TextBlock? block, float wrapWidth) =>
        (block ??= new TextBlock()).Set(Content, FrameOf(wrapWidth, new Vector2(Unlimited))).Size;

    TextFrame FrameOf(float wrapWidth, Vector2 fit) => new(FontSize, LineHeight * LineSpacing, Align.X, wrapWidth, fit);

    Vector2 TopLeftOf(TextBlock block)
    {
        var rect = Transform.Rect;
        var spare = (rect.Size - block.Size) * Align;
        return new Vector2(rect.Min.X + spare.X, rect.Max.Y - spare.Y);
    }
}
