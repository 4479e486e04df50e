using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>One font file, TrueType or WOFF. It is an asset of its own so that several families can share it.</summary>
public sealed class Typeface : EngineObject
{
    const float MeasuredSize = 1000;

    readonly Dictionary<int, (ushort Id, float Advance)> glyphs = [];
    readonly SKFont font;

    public Typeface(byte[] file)
    {
        // A Chinese face has 10 MB, so it is read where it lies.
        var pin = GCHandle.Alloc(file, GCHandleType.Pinned);
        using var data = SKData.Create(pin.AddrOfPinnedObject(), file.Length, (_, _) => pin.Free());
        var typeface = SKTypeface.FromData(data) ?? throw new InvalidDataException("not a TrueType or WOFF font");
        font = new SKFont(typeface) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
    }

    public override void DestroyNow()
    {
        if (IsDestroyed) return;
        base.DestroyNow();
        font.Typeface.Dispose();
        font.Dispose();

        // The library's cache of glyphs would hold the face, and with it the whole file.
        SKGraphics.PurgeFontCache();
    }

    /// <summary>A character's glyph, 0 where the face has none, and its width at a size of 1.</summary>
    internal (ushort Id, float Advance) GlyphOf(int character)
    {
        if (glyphs.TryGetValue(character, out var glyph)) return glyph;
        var id = font.GetGlyph(character);
        return glyphs[character] = (id, AtSize(MeasuredSize).GetGlyphWidths([id])[0] / MeasuredSize);
    }

    /// <summary>Holds until the next call.</summary>
    internal SKFont AtSize(float size)
    {
        font.Size = size;
        return font;
    }
}
