using System.Buffers.Binary;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>One TrueType file. It is an asset of its own so that several families can share it.</summary>
public sealed class Typeface : EngineObject
{
    // The font file's tables "hmtx" and "hhea", and the place in the second that says how many widths the first has.
    const uint WidthsTable = 0x686D7478;
    const uint HeaderTable = 0x68686561;
    const int CountOfWidthsAt = 34;
    const int BytesPerWidth = 4;

    const int MostOutlines = 4096;

    static ReadOnlySpan<byte> TrueType => [0, 1, 0, 0];

    readonly Dictionary<int, (ushort Id, float Advance)> glyphs = [];
    readonly HashSet<(ushort Id, int Size)> painted = [];
    readonly byte[] widths;
    readonly int lastWidth;
    readonly SKFont font;

    public Typeface(byte[] file)
    {
        // Each system brings its own reader of fonts, and WOFF, for one, is known only to Linux'.
        if (!file.AsSpan().StartsWith(TrueType)) throw new InvalidDataException("not a TrueType font");

        // A Chinese face has 10 MB, so it is read where it lies.
        var pin = GCHandle.Alloc(file, GCHandleType.Pinned);
        using var data = SKData.Create(pin.AddrOfPinnedObject(), file.Length, (_, _) => pin.Free());
        var typeface = SKTypeface.FromData(data) ?? throw new InvalidDataException("a damaged font");
        font = new SKFont(typeface) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
        widths = typeface.GetTableData(WidthsTable);
        lastWidth = BinaryPrimitives.ReadUInt16BigEndian(typeface.GetTableData(HeaderTable).AsSpan(CountOfWidthsAt)) - 1;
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

        // Asked for a width, the library reads the whole outline: milliseconds for a paragraph of Chinese.
        var width = BinaryPrimitives.ReadUInt16BigEndian(widths.AsSpan(BytesPerWidth * Math.Min(id, lastWidth)));
        return glyphs[character] = (id, (float)width / font.Typeface.UnitsPerEm);
    }

    /// <summary>Notes that a glyph is about to be painted, and answers whether that is the first time at about this size.</summary>
    internal bool IsNew(ushort id, float size)
    {
        // The library forgets outlines, too.
        if (painted.Count == MostOutlines) painted.Clear();
        return painted.Add((id, (int)size));
    }

    /// <summary>Holds until the next call.</summary>
    internal SKFont AtSize(float size)
    {
        font.Size = size;
        return font;
    }
}
