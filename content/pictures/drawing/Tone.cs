using SkiaSharp;

namespace Pip.Content;

/// <summary>The palette. Every colour on screen is one of these, or one of these made lighter or darker.</summary>
public static class Tone
{
    public static readonly SKColor Ink = new(0xFF3A2118);
    public static readonly SKColor White = new(0xFFFFFDF6);
    public static readonly SKColor Parchment = new(0xFFFCEFD2);
    public static readonly SKColor Sand = new(0xFFEFD6A2);
    public static readonly SKColor Wood = new(0xFFD2955A);
    public static readonly SKColor Leather = new(0xFFB0683B);
    public static readonly SKColor Hide = new(0xFF6E3D27);
    public static readonly SKColor Deep = new(0xFF512C1F);
    public static readonly SKColor Press = new(0xFFFF7A1F);
    public static readonly SKColor Gold = new(0xFFFFC93C);
    public static readonly SKColor Teal = new(0xFF25A5A0);
    public static readonly SKColor Red = new(0xFFE8484F);
    public static readonly SKColor Green = new(0xFF6BC443);
    public static readonly SKColor Blue = new(0xFF45A6F2);
    public static readonly SKColor Purple = new(0xFFA868EA);
    public static readonly SKColor Jade = new(0xFF1EC99B);
    public static readonly SKColor Grey = new(0xFFB4ADA6);
    public static readonly SKColor Steel = new(0xFFCBD8EA);

    /// <summary>Of buttons that are not the next thing to press.</summary>
    public static readonly SKColor Quiet = Sand.Light(.25f);

    /// <summary>Of marked words and values on parchment.</summary>
    public static readonly SKColor Marked = Teal.Dark(.34f);

    /// <summary>Of notes on parchment.</summary>
    public static readonly SKColor Faint = Leather.Dark(.2f);

    /// <summary>Of a refusal on a dark ground.</summary>
    public static readonly SKColor Warning = new(0xFFFF7566);

    /// <summary>Of rays and glows, and of the lower edge of large letters.</summary>
    public static readonly SKColor Sunlight = new(0xFFFFE08A);

    /// <summary>Lies over the screen behind a window.</summary>
    public static readonly SKColor Dusk = new(0xFF1B1430);

    // The lines round white letters that stand on these colours.
    public static readonly SKColor PressInk = Press.Dark(.62f);
    public static readonly SKColor RedInk = Red.Dark(.62f);
    public static readonly SKColor TealInk = Teal.Dark(.65f);

    /// <summary>By quality code: 1 Common, 2 Rare, 3 Epic, 4 Legendary, 5 Godly, 6 Unique.</summary>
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

    public static SKColor Fade(this SKColor colour, float alpha) => colour.WithAlpha((byte)(alpha * 255));

    public static SKColor Mix(this SKColor from, SKColor to, float share)
    {
        byte Between(byte start, byte end) => (byte)(start + (end - start) * share);
        return new(Between(from.Red, to.Red), Between(from.Green, to.Green), Between(from.Blue, to.Blue), Between(from.Alpha, to.Alpha));
    }

    /// <summary>Shade turns towards blue or red and gains colour, so that it never looks dirty.</summary>
    public static SKColor Dark(this SKColor colour, float amount)
    {
        colour.ToHsv(out var hue, out var saturation, out var brightness);
        brightness *= 1 - amount * (.5f + saturation / 200);
        if (HasHue(saturation))
        {
            hue += IsCool(hue) ? 30 * amount : -30 * amount;
            saturation += (100 - saturation) * amount * .65f;
        }
        return SKColor.FromHsv((hue + 360) % 360, saturation, brightness, colour.Alpha);
    }

    /// <summary>Light turns towards yellow and then to a warm white.</summary>
    public static SKColor Light(this SKColor colour, float amount)
    {
        colour.ToHsv(out var hue, out var saturation, out var brightness);
        if (HasHue(saturation)) hue += IsCool(hue) ? -22 * amount : 22 * amount;
        var warmWhite = new SKColor(0xFFFFFBEA).WithAlpha(colour.Alpha);
        return SKColor.FromHsv((hue + 360) % 360, saturation, brightness, colour.Alpha).Mix(warmWhite, amount);
    }

    static bool HasHue(float saturation) => saturation > 3;

    static bool IsCool(float hue) => hue is > 70 and < 250;
}
