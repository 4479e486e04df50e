using SkiaSharp;

namespace Pip.Engine;

/// <summary>Blurs a part of a surface at a fraction of its size, where that costs next to nothing, and stretches it back.</summary>
sealed class SurfaceBlur : IDisposable
{
    // The radius in pixels of the small copy: enough to hide that it is small.
    const float SmallRadius = 1.4f;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKPaint blurring = new()
    {
        BlendMode = SKBlendMode.Src,
        ImageFilter = SKImageFilter.CreateBlur(SmallRadius, SmallRadius, SKShaderTileMode.Clamp),
    };

    readonly SKPaint fading = new();
    SKSurface? small;
    SKSurface? blurred;
    SKSizeI size;

    /// <summary>Area and radius are in the surface's pixels.</summary>
    public void Apply(SKSurface surface, GRContext? context, SKRect area, float radius, float alpha)
    {
        var shrink = Math.Max(radius / SmallRadius, 1);
        Resize(context, new SKSizeI(Math.Max((int)(area.Width / shrink), 1), Math.Max((int)(area.Height / shrink), 1)));
        var toSmall = SKMatrix.CreateTranslation(-area.Left, -area.Top)
            .PostConcat(SKMatrix.CreateScale(size.Width / area.Width, size.Height / area.Height));

        small!.Canvas.SetMatrix(in toSmall);
        surface.Draw(small.Canvas, 0, 0, Smooth, null);
        small.Draw(blurred!.Canvas, 0, 0, Smooth, blurring);

        var fromSmall = toSmall.Invert();
        fading.Color = new Color(1, 1, 1, alpha).ToSkia();
        surface.Canvas.SetMatrix(in fromSmall);
        blurred.Draw(surface.Canvas, 0, 0, Smooth, fading);
        surface.Canvas.ResetMatrix();
    }

    public void Dispose()
    {
        small?.Dispose();
        blurred?.Dispose();
        blurring.Dispose();
        fading.Dispose();
    }

    void Resize(GRContext? context, SKSizeI newSize)
    {
        if (newSize == size) return;
        size = newSize;
        small?.Dispose();
        blurred?.Dispose();
        (small, blurred) = (Create(), Create());

        SKSurface Create()
        {
            var info = new SKImageInfo(size.Width, size.Height);
            return context == null ? SKSurface.Create(info) : SKSurface.Create(context, budgeted: true, info);
        }
    }
}
