namespace Pip.Engine;

/// <summary>A picture cut in nine and laid over a rectangle.</summary>
readonly struct NineSlices
{
    readonly Sprite sprite;
    readonly Axis across;
    readonly Axis up;

    public NineSlices(Sprite sprite, Rect target, float scale, bool tiled)
    {
        this.sprite = sprite;
        var border = sprite.Border;

        // Borders that don't fit shrink alike on both axes, so that round corners stay round.
        var inside = new Vector2(border.X + border.Z, border.Y + border.W) - new Vector2(2 * sprite.Overhang);
        if (inside.X > 0) scale = Math.Min(scale, target.Width / inside.X);
        if (inside.Y > 0) scale = Math.Min(scale, target.Height / inside.Y);

        var outer = target.Grown(sprite.Overhang * scale);
        across = new Axis(new Stretch(0, sprite.Size.X, outer.Min.X, outer.Width), border.X, border.Z, scale, tiled);
        up = new Axis(new Stretch(0, sprite.Size.Y, outer.Min.Y, outer.Height), border.Y, border.W, scale, tiled);
    }

    public void Draw(IPainter painter, Color tint, Material material)
    {
        for (var row = 0; row < up.Count; row++)
        {
            for (var column = 0; column < across.Count; column++)
            {
                var (x, y) = (across[column], up[row]);
                if (x.Length <= 0 || y.Length <= 0) continue;
                var pixels = new Rect(x.FirstPixel, y.FirstPixel, x.Pixels, y.Pixels);
                painter.DrawPart(sprite, pixels, new Rect(x.Start, y.Start, x.Length, y.Length), tint, material);
            }
        }
    }

    /// <summary>Some pixels of the picture and where they are drawn, along one axis.</summary>
    readonly record struct Stretch(float FirstPixel, float Pixels, float Start, float Length);

    /// <summary>The first border, the tiles of the middle, the last border.</summary>
    readonly struct Axis
    {
        const int MostTiles = 100;

        readonly Stretch first;
        readonly Stretch tile;
        readonly Stretch last;

        public Axis(Stretch whole, float low, float high, float scale, bool tiled)
        {
            var (pixels, length) = (whole.Pixels - low - high, whole.Length - (low + high) * scale);
            var tiles = tiled && pixels > 0 ? Math.Clamp((int)MathF.Round(length / (pixels * scale)), 1, MostTiles) : 1;

            // A stretched middle keeps half a pixel away from the borders, or it would smear their colour.
            var inset = !tiled && length > pixels * scale ? Math.Min(.5f, pixels / 2) : 0;
            first = new Stretch(0, low, whole.Start, low * scale);
            tile = new Stretch(low + inset, pixels - 2 * inset, whole.Start + first.Length, length / tiles);
            last = new Stretch(low + pixels, high, tile.Start + length, high * scale);
            Count = tiles + 2;
        }

        public int Count { get; }

        public Stretch this[int index] =>
            index == 0 ? first : index == Count - 1 ? last : tile with { Start = tile.Start + (index - 1) * tile.Length };
    }
}
