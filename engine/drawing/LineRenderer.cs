namespace Pip.Engine;

/// <summary>A ribbon through points that always faces its camera. A picture lies along it from left to right.</summary>
public sealed class LineRenderer : Visual
{
    const int MostTiles = 500;

    // At a sharp corner the ribbon's edges would meet far away.
    const float LeastCornerCosine = .5f;

    readonly List<Vector2> seen = [];

    public LineRenderer() => IsDrawnInView = true;

    /// <summary>Change them in place, or set new ones.</summary>
    public Vector3[] Points { get; set; } = new Vector3[2];

    /// <summary>Whether the points are the world's, or move with the object.</summary>
    public bool InWorldSpace { get; set; } = true;

    /// <summary>Whether the last point is joined to the first.</summary>
    public bool Loop { get; set; }

    /// <summary>In world units, whatever the object's scale.</summary>
    public float Width { get; set; } = .1f;

    public float? EndWidth { get; set; }

    public Color? EndColor { get; set; }

    public Sprite? Sprite { get; set; }

    /// <summary>The world units after which the picture repeats; at 0 it is stretched over the whole line.</summary>
    public float TileLength { get; set; }

    /// <summary>The world units a second by which a repeating picture runs towards the end.</summary>
    public float Flow { get; set; }

    internal override Sprite? NeededPicture => Sprite;

    protected internal override void Draw(IPainter painter)
    {
        var length = See(Camera.Seeing(SceneObject)!);
        if (!float.IsNormal(length)) return;

        var tile = TileLength > 0 ? Math.Max(TileLength, length / MostTiles) : length;
        var tileStart = TileLength > 0 ? (float)(World.Current.Clock.GameTime * Flow % tile) - tile : 0;
        var start = 0f;
        for (var i = 1; i < seen.Count; i++)
        {
            var end = start + Vector2.Distance(seen[i - 1], seen[i]);
            var (firstSide, lastSide) = (SideAt(i - 1), SideAt(i));
            for (var from = start; from < end;)
            {
                while (tileStart + tile <= from) tileStart += tile;
                var to = Math.Min(end, tileStart + tile);
                painter.DrawQuads(Sprite, [Corner(from, -1), Corner(to, -1), Corner(to, 1), Corner(from, 1)], Material);
                from = to;
            }
            start = end;

            Vertex Corner(float along, float side)
            {
                var (ofStretch, ofLine) = ((along - start) / (end - start), along / length);
                var outwards = Vector2.Lerp(firstSide, lastSide, ofStretch) * float.Lerp(Width, EndWidth ?? Width, ofLine) / 2;
                var pixel = new Vector2((along - tileStart) / tile, (side + 1) / 2) * (Sprite?.Size ?? default);
                var tint = EndColor is { } last ? Color.Lerp(Color, last with { A = last.A * Alpha }, ofLine) : Color;
                return new Vertex(Vector2.Lerp(seen[i - 1], seen[i], ofStretch) + side * outwards, pixel, tint);
            }
        }
    }

    /// <summary>Lays the points into the camera's plane, less those that fall on the one before, and answers the length there.</summary>
    float See(Camera camera)
    {
        seen.Clear();
        var length = 0f;
        Matrix4x4.Invert(camera.Transform.LocalToWorld, out var toView);
        if (!InWorldSpace) toView = Transform.LocalToWorld * toView;
        for (var i = 0; i < Points.Length + (Loop && Points.Length > 2 ? 1 : 0); i++)
        {
            var flat = Vector3.Transform(Points[i % Points.Length], toView).AsVector2();
            var step = i == 0 ? 0 : Vector2.Distance(seen[^1], flat);
            if (i > 0 && step < 1e-5f) continue;
            seen.Add(flat);
            length += step;
        }
        return length;
    }

    /// <summary>From a point to the ribbon's left edge, at a width of 2.</summary>
    Vector2 SideAt(int index)
    {
        var last = seen.Count - 1;
        var before = LeftOf(index > 0 ? index - 1 : Loop ? last - 1 : 0);
        var after = LeftOf(index < last ? index : Loop ? 0 : last - 1);
        var between = (before + after) / 2;
        var cosine = between.Length();
        return cosine < 1e-3f ? after : between / cosine / Math.Max(cosine, LeastCornerCosine);
    }

    Vector2 LeftOf(int stretch)
    {
        var way = Vector2.Normalize(seen[stretch + 1] - seen[stretch]);
        return new Vector2(-way.Y, way.X);
    }
}
