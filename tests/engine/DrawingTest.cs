using SkiaSharp;

namespace Pip.Tests;

/// <summary>A world with a camera and a canvas, whose pixels can be read.</summary>
public abstract class DrawingTest : EngineTest
{
    protected static readonly SKColor Nothing = SceneRenderer.Background.ToSkia();

    protected DrawingTest() => Canvas = Template("""
        <Object>
          <Camera Name="MainCamera" Tag="MainCamera" At="0 0 -10" LayerMask="1"/>
          <Canvas Name="Canvas" Size="1080 1920" Scale="0.01"/>
        </Object>
        """).CopyTo(null).Transform.Find("Canvas")!;

    protected Transform Canvas { get; }

    protected SceneObject Show(string xml) => Template(xml).CopyTo(Canvas);

    /// <summary>The colours at points of the canvas, counted from its middle.</summary>
    protected static SKColor[] ColorsAt(params (float X, float Y)[] points)
    {
        using var bitmap = SceneRenderer.Snapshot();
        var scale = Screen.PixelsPerCanvasUnit;
        return [.. points.Select(point => bitmap.GetPixel((int)((540 + point.X) * scale), (int)((960 - point.Y) * scale)))];
    }

    /// <summary>A square picture; the function gets its pixels from the upper left corner.</summary>
    protected static Sprite Picture(int size, Func<int, int, SKColor> colorAt, int border = 0, int overhang = 0)
    {
        using var bitmap = new SKBitmap(size, size);
        bitmap.Pixels = [.. Enumerable.Range(0, size * size).Select(index => colorAt(index % size, index / size))];
        var measures = $$"""{"Border": [{{border}}, {{border}}, {{border}}, {{border}}], "Pivot": [0.5, 0.5], "Overhang": {{overhang}}}""";
        return new Sprite(bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray(), System.Text.Encoding.UTF8.GetBytes(measures));
    }
}
