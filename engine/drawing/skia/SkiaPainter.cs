using System.Diagnostics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>Draws on a Skia surface, on the graphics card or without one. Everything goes out as quadrilaterals.</summary>
/// <param name="context">The graphics card that the surfaces live on; none draws on the processor.</param>
public sealed class SkiaPainter(GRContext? context = null) : IPainter, IDisposable
{
    static readonly Rect Unclipped = new(0, 0, -1, -1);
    static readonly TimeSpan PatienceWithTexts = TimeSpan.FromMilliseconds(.6);

    readonly QuadBatch batch = new();
    readonly TextureCache textures = new(context);
    readonly SurfaceBlur blur = new();
    readonly SKPaint fading = new();
    SKSurface surface = null!;
    Rect clip;
    int saveCount;
    int openCuts;
    long waitingSince;

    /// <summary>From the space of what is drawn to the surface's pixels, where y goes down.</summary>
    public Matrix3x2 ToSurface = Matrix3x2.Identity;

    /// <summary>Fades all that is drawn.</summary>
    public float Alpha = 1;

    internal long DrawCalls => batch.Calls;

    internal TextureCache Textures => textures;

    // By a hair, so that no rounding leaves the driver something to cut.
    Rect InsideOfClip => clip.Grown(-.01f);

    public void Begin(SKSurface target)
    {
        surface = target;
        batch.Canvas = target.Canvas;
        saveCount = batch.Canvas.Save();
        (clip, waitingSince) = (Unclipped, 0);
        textures.BeginFrame((long)(World.Current.Clock.RealTime * 1000));
    }

    /// <summary>From now on only this part of the surface is drawn on. It ends all cuts.</summary>
    public void Clip(Rect pixels)
    {
        // Most scopes differ only in their fade or their camera, which needn't end the batch.
        if (pixels == clip && openCuts == 0) return;
        End();
        clip = pixels;
        batch.Canvas.Save();
        batch.Canvas.ClipRect(pixels.ToSkia());
    }

    public void End()
    {
        batch.Flush();
        batch.Canvas.RestoreToCount(saveCount);
        (clip, openCuts) = (Unclipped, 0);
    }

    /// <summary>What follows is drawn as one picture, which then fades. It ends all cuts.</summary>
    public void BeginWhole(float alpha)
    {
        End();
        fading.Color = (Color.White with { A = alpha }).ToSkia();
        batch.Canvas.SaveLayer(fading);
        saveCount = batch.Canvas.SaveCount;
    }

    public void EndWhole()
    {
        End();
        batch.Canvas.Restore();
        saveCount = batch.Canvas.SaveCount;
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
        var origin = sprite?.Origin ?? default;
        var inside = InsideOfClip;
        var height = texture?.Size.Y ?? 0;
        for (; corners.Length >= 4; corners = corners[4..])
        {
            var (a, b) = (Vector2.Transform(corners[0].Position, ToSurface), Vector2.Transform(corners[1].Position, ToSurface));
            var (c, d) = (Vector2.Transform(corners[2].Position, ToSurface), Vector2.Transform(corners[3].Position, ToSurface));
            var shrink = MindsSize(texture) ? Vector2.Distance(corners[0].Pixel, corners[1].Pixel) / Vector2.Distance(a, b) : 0;

            // Nearly all parts of a crowd lie wholly inside, and cutting them would be most of their cost.
            var min = Vector2.MinNative(Vector2.MinNative(a, b), Vector2.MinNative(c, d));
            var max = Vector2.MaxNative(Vector2.MaxNative(a, b), Vector2.MaxNative(c, d));
            if (inside.Contains(min) && inside.Contains(max))
            {
                batch.Begin(ShaderOf(texture, shrink), material);
                AddCorner(Placed(corners[0], a, origin), height);
                AddCorner(Placed(corners[1], b, origin), height);
                AddCorner(Placed(corners[2], c, origin), height);
                AddCorner(Placed(corners[3], d, origin), height);
            }
            else if (inside.Overlaps(Rect.Between(min, max)))
            {
                AddCut(texture, shrink,
                [
                    Placed(corners[0], a, origin), Placed(corners[1], b, origin),
                    Placed(corners[2], c, origin), Placed(corners[3], d, origin),
                ], material);
            }
        }

        static Vertex Placed(in Vertex corner, Vector2 position, Vector2 origin) => new(position, corner.Pixel + origin, corner.Tint);
    }

    public void DrawText(TextBlock text, Vector2 topLeft, in TextInk ink, float alpha, Material material)
    {
        var bounds = new Rect(topLeft - new Vector2(0, text.Size.Y), text.Size).Grown(TextPicture.ReachOf(text, ink));
        var scale = ScaleOf(ToSurface);
        if (!(scale * text.FontSize >= 1) || !new Quad(bounds, ToSurface).Touches(clip)) return;

        var picture = text.Picture ??= new TextPicture();
        if (picture.IsUnderWay && !WaitFor(picture)) return;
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
        openCuts++;
        batch.Canvas.SetMatrix(in matrix);
        batch.Canvas.ClipRect(inside.ToSkia(), antialias: true);
        batch.Canvas.ResetMatrix();
    }

    public void EndCut()
    {
        batch.Flush();
        batch.Canvas.Restore();
        openCuts--;
    }

    public void Dispose()
    {
        batch.Dispose();
        textures.Dispose();
        blur.Dispose();
        fading.Dispose();
    }

    /// <summary>The painting of a text that has never been drawn and is about to be, for a worker to start.</summary>
    internal static Task? PlanText(TextBlock text, in TextInk ink, in Matrix3x2 toSurface)
    {
        var scale = ScaleOf(toSurface);
        return text.Picture == null && !float.IsNaN(scale) ? (text.Picture = new TextPicture()).PlanFirst(text, ink, scale) : null;
    }

    /// <summary>Does all that a picture's first drawing would.</summary>
    internal void Prepare(Sprite picture)
    {
        var texture = textures.Of(picture);
        ShaderOf(texture, shrink: 1 / Screen.PixelsPerCanvasUnit);
        texture.LetPixelsGo();
    }

    /// <summary>Or two slices that meet in the middle of a pixel could each leave it to the other.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector2 WithoutNoise(Vector2 corner) => Vector2.Round(corner * 64) / 64;

    /// <summary>Pixels to a unit, rounded so that the noise of a moving or turning matrix doesn't count as a change.</summary>
    static float ScaleOf(in Matrix3x2 matrix) => MathF.Round(Math.Max(matrix.X.Length(), matrix.Y.Length()), 4);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void Add(Texture? texture, Rect pixels, in Quad quad, Color tint, Material material)
    {
        var shrink = MindsSize(texture) ? ShrinkOf(texture!, pixels, quad) : 0;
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
        batch.AddCorner(WithoutNoise(quad.Origin), lowerLeft, color);
        batch.AddCorner(WithoutNoise(quad.Origin + quad.Across), lowerLeft + new Vector2(pixels.Width, 0), color);
        batch.AddCorner(WithoutNoise(quad.Origin + quad.Across + quad.Up), lowerLeft + new Vector2(pixels.Width, -pixels.Height), color);
        batch.AddCorner(WithoutNoise(quad.Origin + quad.Up), lowerLeft + new Vector2(0, -pixels.Height), color);
    }

    // On the processor, Skia fills a rectangle three times as fast as two triangles.
    void AddUpright(Texture? texture, float shrink, Rect fromUpperLeft, in Quad quad, SKColor color, Material material)
    {
        texture?.LastUsedAt = textures.Now;
        var copy = texture?.Halved(HalvingsFor(shrink));
        var toCopy = copy == null ? default : Matrix3x2.CreateScale(new Vector2(copy.Width, copy.Height) / texture!.Size);
        var target = Rect.Between(WithoutNoise(quad.Origin + quad.Up), WithoutNoise(quad.Origin + quad.Across));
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
        AddPolygon(texture, shrink, corners[..PolygonCut.ToRect(corners, onSurface.Length, InsideOfClip)], material);
    }

    void AddPolygon(Texture? texture, float shrink, ReadOnlySpan<Vertex> corners, Material material)
    {
        var height = texture?.Size.Y ?? 0;
        for (var i = 1; i < corners.Length - 1; i += 2)
        {
            batch.Begin(ShaderOf(texture, shrink), material);
            foreach (var index in (ReadOnlySpan<int>)[0, i, i + 1, Math.Min(i + 2, corners.Length - 1)]) AddCorner(corners[index], height);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void AddCorner(in Vertex corner, float textureHeight) =>
        batch.AddCorner(corner.Position, new Vector2(corner.Pixel.X, textureHeight - corner.Pixel.Y), Faded(corner.Tint));

    /// <summary>Known letters are painted in a moment. In a window, new ones are rather shown a frame later than waited for.</summary>
    bool WaitFor(TextPicture picture)
    {
        if (World.Current.LoadQueue == null) return true;
        if (!picture.IsSoonThere) return false;
        if (waitingSince == 0) waitingSince = Stopwatch.GetTimestamp();

        // To yield would give the processor away for milliseconds.
        while (picture.IsUnderWay && Stopwatch.GetElapsedTime(waitingSince) < PatienceWithTexts) Thread.SpinWait(10);
        return !picture.IsUnderWay;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static bool MindsSize(Texture? texture) => texture is { IsWholeOnCard: false };

    /// <summary>The picture's pixels to one of the screen. The graphics card picks its copy by the side that shrinks more.</summary>
    float ShrinkOf(Texture texture, Rect pixels, in Quad quad)
    {
        if (context != null && texture.IsCutInNine && pixels.Size != texture.Size) return 1 / ScaleOf(ToSurface);
        var (across, up) = (pixels.Width / quad.Across.Length(), pixels.Height / quad.Up.Length());
        return context == null ? Math.Min(across, up) : Math.Max(across, up);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    SKShader? ShaderOf(Texture? texture, float shrink)
    {
        if (texture == null) return null;
        texture.LastUsedAt = textures.Now;

        // On the processor Skia picks no smaller copy for triangles.
        if (context == null) return texture.ShaderAt(HalvingsFor(shrink));
        if (!texture.IsWholeOnCard && !texture.IsOnCardFor(shrink))
        {
            batch.Flush(); // It may hold the coarser copy.
            texture.BringToCard(context, shrink);
        }
        return texture.OnCard;
    }

    static int HalvingsFor(float shrink) => shrink > 1.5f ? Math.Min(Math.ILogB(shrink * 1.2f), Pixels.MostHalvings) : 0;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    SKColor Faded(Color tint) => (tint with { A = tint.A * Alpha }).ToSkia();
}
