using SkiaSharp;

namespace Pip.Content;

/// <summary>The palette. Every colour on screen is one of these, or one of these made lighter or darker.</summary>
public static class Tone
{
    public static readonly SKColor
        Ink = new(0xFF3A2118), White = new(0xFFFFFDF6), Parchment = new(0xFFFCEFD2), Sand = new(0xFFEFD6A2),
        Wood = new(0xFFD2955A), Leather = new(0xFFB0683B), Hide = new(0xFF6E3D27), Deep = new(0xFF512C1F),
        Press = new(0xFFFF7A1F), Gold = new(0xFFFFC93C), Teal = new(0xFF25A5A0), Red = new(0xFFE8484F),
        Green = new(0xFF6BC443), Blue = new(0xFF45A6F2), Purple = new(0xFFA868EA), Jade = new(0xFF1EC99B),
        Grey = new(0xFFB4ADA6), Steel = new(0xFFCBD8EA);

    /// <summary>By quality code: 1 Common, 2 Rare, 3 Epic, 4 Legendary, 5 Godly, 6 Unique. <see cref="Kit.Gem"/> tells them apart without colour.</summary>
    public static SKColor Quality(int code) => code switch
    {
        1 => Grey,
        2 => Blue,
        3 => Purple,
        4 => Gold,
        5 => Red,
        6 => Jade,
        _ => throw new ArgumentOutOfRangeException(nameof(code), code, null),
    };

    public static SKColor Fade(this SKColor c, float alpha) => c.WithAlpha((byte)(alpha * 255));

    public static SKColor Mix(this SKColor a, SKColor b, float t)
    {
        byte Between(byte x, byte y) => (byte)(x + (y - x) * t);
        return new(Between(a.Red, b.Red), Between(a.Green, b.Green), Between(a.Blue, b.Blue), Between(a.Alpha, b.Alpha));
    }

    /// <summary>Shade turns towards blue or red and gains colour, so that it never looks dirty.</summary>
    public static SKColor Dark(this SKColor c, float amount)
    {
        c.ToHsv(out var hue, out var colourful, out var bright);
        bright *= 1 - amount * (.5f + colourful / 200);
        if (colourful > 3)
        { hue += Cool(hue) ? 30 * amount : -30 * amount; colourful += (100 - colourful) * amount * .65f; }
        return SKColor.FromHsv((hue + 360) % 360, colourful, bright, c.Alpha);
    }

    /// <summary>Light turns towards yellow and then to a warm white.</summary>
    public static SKColor Light(this SKColor c, float amount)
    {
        c.ToHsv(out var hue, out var colourful, out var bright);
        if (colourful > 3)
            hue += Cool(hue) ? -22 * amount : 22 * amount;
        return SKColor.FromHsv((hue + 360) % 360, colourful, bright, c.Alpha).Mix(new SKColor(0xFFFFFBEA).WithAlpha(c.Alpha), amount);
    }

    static bool Cool(float hue) => hue is > 70 and < 250;
}
