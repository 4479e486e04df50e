/*
 * Fills fixed arrays with corners until the shader or material changes or the room runs out, then
 * draws them all as indexed triangles. Callers set Canvas, then call Begin before each
 * quadrilateral and AddCorner four times after it. What is gathered reaches the canvas only
 * through Flush, so that must also come before the canvas is changed or left. DrawRect flushes by
 * itself, which keeps the drawing order.
 */
using System.Collections.Immutable;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>Gathers quadrilaterals and hands each run of one shader and material to Skia in a single call.</summary>
sealed unsafe partial class QuadBatch : IDisposable
{
    /// <summary>
    /// Makes 8192 corners, whose highest index, 8191, fits a ushort.
    /// </summary>
    const int MostQuads = 2048;
    const string Library = "libSkiaSharp";

    static readonly ImmutableArray<ushort> Indices = IndicesOf(MostQuads);

    readonly Vector2[] positions = new Vector2[4 * MostQuads];
    readonly Vector2[] pixels = new Vector2[4 * MostQuads];
    readonly uint[] tints = new uint[4 * MostQuads];
    /// <summary>
    /// Looked up by the material's number, so the enum's values must run from 0 without gaps.
    /// </summary>
    readonly SKPaint[] paints = Array.ConvertAll(Enum.GetValues<Material>(), PaintFor);
    SKShader? shader;
    Material material;
    int corners;

    public SKCanvas Canvas { get; set; } = null!;

    public long Calls { get; private set; }

    /// <summary>Says what the next quadrilateral is drawn with; without a shader it is flat.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Begin(SKShader? newShader, Material newMaterial)
    {
        // The only check for room. It suffices because the arrays hold whole quadrilaterals: where
        // one corner fits, four do. Flush still needs the old shader and material, so they change
        // after it.
        if (newShader == shader && newMaterial == material && corners < positions.Length) return;
        Flush();
        (shader, material) = (newShader, newMaterial);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void AddCorner(Vector2 position, Vector2 pixel, SKColor tint)
    {
        var index = corners++;
        positions[index] = position;
        pixels[index] = pixel;
        tints[index] = (uint)tint;
    }

    /// <summary>Draws some pixels of an image at once, of whose tint only the alpha counts; without an image, a flat rectangle.</summary>
    public void DrawRect(SKImage? image, Rect source, Rect target, SKColor tint, Material look)
    {
        Flush();
        Calls++;
        var paint = paints[(int)look];
        (paint.Shader, paint.Color) = (null, tint);
        if (image == null) Canvas.DrawRect(target.ToSkia(), paint);
        else Canvas.DrawImage(image, source.ToSkia(), target.ToSkia(), new SKSamplingOptions(SKFilterMode.Linear), paint);
        // Flush shares these paints, and any colour but white would tint its vertices.
        paint.Color = SKColors.White;
    }

    public void Flush()
    {
        if (corners == 0) return;
        Calls++;
        var paint = paints[(int)material];
        paint.Shader = shader;

        // SKCanvas.DrawVertices wants arrays of the exact length and allocates 80 bytes a call, so Skia is called directly.
        fixed (Vector2* positionsAt = positions, pixelsAt = pixels)
        fixed (uint* tintsAt = tints)
        fixed (ushort* indicesAt = Indices.AsSpan())
        {
            var pixelsOrNone = shader == null ? null : pixelsAt;
            // Ten quadrilaterals have 40 corners and 60 indices. Skia copies the arrays, so they
            // can be refilled afterwards.
            var vertices = MakeVertices(SKVertexMode.Triangles, corners, positionsAt, pixelsOrNone, tintsAt, corners / 4 * 6, indicesAt);
            DrawVertices(Canvas.Handle, vertices, SKBlendMode.Modulate, paint.Handle);
            // Gives up the reference that MakeVertices returned; without this each flush would
            // leak native memory.
            ReleaseVertices(vertices);
        }
        corners = 0;
    }

    /// <summary>
    /// Frees the paints alone: corners not yet flushed are dropped, and shaders and canvas stay
    /// with their owners.
    /// </summary>
    public void Dispose()
    {
        foreach (var paint in paints) paint.Dispose();
    }

    static ImmutableArray<ushort> IndicesOf(int quads)
    {
        ReadOnlySpan<int> twoTriangles = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[6 * quads];
        // Index 8 belongs to the second quadrilateral: 8 / 6 * 4 + 2 = 6. Corners must go round
        // the shape, since the triangles share the side from the first to the third.
        for (var i = 0; i < indices.Length; i++) indices[i] = (ushort)(i / 6 * 4 + twoTriangles[i % 6]);
        return [.. indices];
    }

    /// <summary>
    /// Each matrix row yields one channel, with its last number added; the alpha row changes
    /// nothing. Flash turns the red of a .1 grey into .34 - .24 = .1, but that of a .4 grey into
    /// 1.12, which is cut to 1.
    /// </summary>
    static SKPaint PaintFor(Material material) => new()
    {
        Color = SKColors.White,
        BlendMode = material == Material.Additive ? SKBlendMode.Plus : SKBlendMode.SrcOver,
        ColorFilter = material switch
        {
            Material.Grey => SKColorFilter.CreateColorMatrix(
                [.32f, .41f, .08f, 0, .02f, .24f, .58f, .09f, 0, .02f, .24f, .48f, .2f, 0, .02f, 0, 0, 0, 1, 0]),
            Material.Flash => SKColorFilter.CreateColorMatrix(
                [1, 2, .4f, 0, -.24f, .9f, 1.9f, .4f, 0, -.28f, .9f, 1.8f, .4f, 0, -.3f, 0, 0, 0, 1, 0]),
            _ => null,
        },
    };

    [LibraryImport(Library, EntryPoint = "sk_vertices_make_copy")]
    private static partial nint MakeVertices(
        SKVertexMode mode, int count, void* positions, void* pixels, uint* tints, int indexCount, ushort* indices);

    [LibraryImport(Library, EntryPoint = "sk_canvas_draw_vertices")]
    private static partial void DrawVertices(nint canvas, nint vertices, SKBlendMode blend, nint paint);

    [LibraryImport(Library, EntryPoint = "sk_vertices_unref")]
    private static partial void ReleaseVertices(nint vertices);
}
