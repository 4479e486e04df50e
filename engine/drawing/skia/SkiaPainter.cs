using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>Draws on a Skia surface, on the graphics card or without one. Everything goes out as quadrilaterals.</summary>
/// <param name="context">The graphics card that the surfaces live on; none draws on the processor.</param>
public sealed class SkiaPainter(GRContext? context = null) : IPainter, IDisposable
{
    readonly QuadBatch batch = new();
    readonly TextureCache textures = new();
    readonly SurfaceBlur blur = new();
    SKSurface surface = null!;
    Rect clip;
    int saveCount;

    /// <summary>From the space of what is drawn to the surface's pixels, where y goes down.</summary>
    public Matrix3x2 ToSurface = Matrix3x2.Identity;

    /// <summary>Fades all that is drawn.</summary>
    public float Alpha = 1;

    internal long DrawCalls => batch.Calls;

    internal long TexturesMade => textures.Made;

    public void Begin(SKSurface target)
    {
        surface = target;
        batch.Canvas = target.Canvas;
        saveCount = batch.Canvas.Save();
        clip = default;
        textures.BeginFrame();
    }

    /// <summary>From now on only this part of the surface is drawn on. It ends all cuts.</summary>
    public void Clip(Rect pixels)
    {
        End();
        clip = pixels;
        batch.Canvas.Save();
        batch.Canvas.ClipRect(pixels.ToSkia());
    }

    public void End()
    {
        batch.Flush();
        batch.Canvas.RestoreToCount(saveCount);
    }

    public void DrawSprite(Sprite sprite, in Matrix3x2 placement, Color tint, Material material)
    {
        var pixels = new Rect(sprite.Origin, sprite.Size);
        var quad = new Quad(sprite.Rect, placement * ToSurface);
        if (quad.Touches(clip)) Add(textures.Of(sprite), pixels, quad, tint, material);
    }

    public void DrawPart(Sprite sprite, Rect pixels, Rect target, Color tint, Material material)
    {
        var quad = new Quad(target, ToSurface);
        if (quad.Touches(clip)) Add(textures.Of(sprite), pixels with { Min = pixels.Min + sprite.Origin }, quad, tint, material);
    }

    public void FillRect(Rect target, Color color, Material material = Material.Normal) =>
        Add(null, default, new Quad(target, ToSurface), color, material);

    public void DrawQuads(Sprite? sprite, ReadOnlySpan<Vertex> corners, Material material)
    {
        if (sprite is { IsDestroyed: true }) return;
        var texture = sprite is null ? null : textures.Of(sprite);
        for (; corners.Length >= 4; corners = corners[4..])
        {
            var drawn = Vector2.TransformNormal(corners[1].Position - corners[0].Position, ToSurface);
            var shrink = (corners[1].Pixel - corners[0].Pixel).Length() / drawn.Length();
            AddCut(texture, shrink, [Placed(corners[0]), Placed(corners[1]), Placed(corners[2]), Placed(corners[3])], material);
        }

        Vertex Placed(Vertex corner) =>
            new(Vector2.Transform(corner.Position, ToSurface), corner.Pixel + (sprite?.Origin ?? default), corner.Tint);
    }

    public void DrawText(TextBlock text, Vector2 topLeft, in TextInk ink, float alpha, Material material)
    {
        var bounds = new Rect(topLeft - new Vector2(0, text.Size.Y), text.Size).Grown(TextPicture.ReachOf(text, ink));
        var scale = ScaleOf(ToSurface);
        if (!(scale * text.FontSize >= 1) || !new Quad(bounds, ToSurface).Touches(clip)) return;

        var picture = text.Picture ??= new TextPicture();
        picture.Refresh(text, ink, scale, textures);
        var texture = picture.Texture!;
        var toSurface = Matrix3x2.CreateScale(1 / picture.Scale) * Matrix3x2.CreateTranslation(topLeft) * ToSurface;

        // Between two pixels the letters would be blurred.
        if (picture.Scale == scale && toSurface.M12 == 0) toSurface.Translation = Vector2.Round(toSurface.Translation);
        var target = new Rect(new Vector2(-picture.Margin, picture.Margin - texture.Size.Y), texture.Size);
        Add(texture, new Rect(default, texture.Size), new Quad(target, toSurface), Color.White with { A = alpha }, material);
        batch.Flush(); // The next text may be this one again, and drop the texture.
    }

    public void Blur(Rect target, float radius)
    {
        var area = target.Transformed(ToSurface).Intersection(clip);
        if (!(area.Width >= 1 && area.Height >= 1)) return;
        batch.Flush();
        blur.Apply(surface, context, SKRectI.Round(area.ToSkia()), radius * ScaleOf(ToSurface), Alpha);
    }

    public void BeginCut(Rect inside, in Matrix3x2 placement)
    {
        var matrix = (placement * ToSurface).ToSkia();
        batch.Flush();
        batch.Canvas.Save();
        batch.Canvas.SetMatrix(in matrix);
        batch.Canvas.ClipRect(inside.ToSkia(), antialias: true);
        batch.Canvas.ResetMatrix();
    }

    public void EndCut()
    {
        batch.Flush();
        batch.Canvas.Restore();
    }

    public void Dispose()
    {
        batch.Dispose();
        textures.Dispose();
        blur.Dispose();
    }

    /// <summary>Pixels to a unit, rounded so that the noise of a moving or turning matrix doesn't count as a change.</summary>
    static float ScaleOf(in Matrix3x2 matrix) => MathF.Round(Math.Max(matrix.X.Length(), matrix.Y.Length()), 4);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void Add(Texture? texture, Rect pixels, in Quad quad, Color tint, Material material)
    {
        var shrink = context == null ? Math.Min(pixels.Width / quad.Across.Length(), pixels.Height / quad.Up.Length()) : 0;
        if (quad.IsTurned && !quad.IsWithin(clip))
        {
            AddCut(texture, shrink, pixels, quad, tint, material);
            return;
        }

        var color = Faded(tint);
        var lowerLeft = pixels.Min with { Y = (texture?.Size.Y ?? 0) - pixels.Min.Y };
        if (context == null && quad.IsUpright && (texture == null || tint is { R: 1, G: 1, B: 1 }))
        {
            AddUpright(texture, shrink, new Rect(lowerLeft with { Y = lowerLeft.Y - pixels.Height }, pixels.Size), quad, color, material);
            return;
        }

        batch.Begin(ShaderOf(texture, shrink), material);
        batch.AddCorner(quad.Origin, lowerLeft, color);
        batch.AddCorner(quad.Origin + quad.Across, lowerLeft + new Vector2(pixels.Width, 0), color);
        batch.AddCorner(quad.Origin + quad.Across + quad.Up, lowerLeft + new Vector2(pixels.Width, -pixels.Height), color);
        batch.AddCorner(quad.Origin + quad.Up, lowerLeft + new Vector2(0, -pixels.Height), color);
    }

    // On the processor, Skia fills a rectangle three times as fast as two triangles.
    void AddUpright(Texture? texture, float shrink, Rect fromUpperLeft, in Quad quad, SKColor color, Material material)
    {
        texture?.LastUsedAt = textures.Now;
        var copy = texture?.Halved(HalvingsFor(shrink));
        var toCopy = copy == null ? default : Matrix3x2.CreateScale(new Vector2(copy.Width, copy.Height) / texture!.Size);
        var target = Rect.Between(quad.Origin + quad.Up, quad.Origin + quad.Across);
        batch.DrawRect(copy, fromUpperLeft.Transformed(toCopy), target, color, material);
    }

    void AddCut(Texture? texture, float shrink, Rect pixels, in Quad quad, Color tint, Material material) => AddCut(texture, shrink,
    [
        new(quad.Origin, pixels.Min, tint),
        new(quad.Origin + quad.Across, pixels.Min with { X = pixels.Max.X }, tint),
        new(quad.Origin + quad.Across + quad.Up, pixels.Max, tint),
        new(quad.Origin + quad.Up, pixels.Max with { X = pixels.Min.X }, tint),
    ], material);

    void AddCut(Texture? texture, float shrink, ReadOnlySpan<Vertex> onSurface, Material material)
    {
        Span<Vertex> corners = stackalloc Vertex[PolygonCut.MostCorners];
        onSurface.CopyTo(corners);

        // A hair inside, so that no rounding leaves the driver something to cut.
        var count = PolygonCut.ToRect(corners, onSurface.Length, clip.Grown(-.01f));
        for (var i = 1; i < count - 1; i += 2)
        {
            batch.Begin(ShaderOf(texture, shrink), material);
            foreach (var index in (ReadOnlySpan<int>)[0, i, i + 1, Math.Min(i + 2, count - 1)])
            {
                var (position, pixel, tint) = corners[index];
                batch.AddCorner(position, pixel with { Y = (texture?.Size.Y ?? 0) - pixel.Y }, Faded(tint));
            }
        }
    }

    // The graphics card picks a smaller copy of a picture by itself. On the processor Skia doesn't do so for triangles.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    SKShader? ShaderOf(Texture? texture, float shrink)
    {
        texture?.LastUsedAt = textures.Now;
        return texture?.ShaderAt(context == null ? HalvingsFor(shrink) : 0);
    }

    static int HalvingsFor(float shrink) => shrink > 1.5f ? Math.ILogB(shrink * 1.2f) : 0;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    SKColor Faded(Color tint) => (tint with { A = tint.A * Alpha }).ToSkia();
}
