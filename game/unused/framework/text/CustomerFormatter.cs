using System.Globalization;

namespace Velk.Util;

/// <summary>The placeholders of <see cref="StringUtils.Format"/>: formats count in capitals, and "item" stands for the word.</summary>
public sealed class CustomerFormatter : IFormatProvider, ICustomFormatter
{
    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        // Null asks for the default formatting.
        if (formatProvider != this) return null!;
        format = format?.ToUpperInvariant();
        if (format == "ITEM") return "物品";
        return arg is IFormattable formattable ? formattable.ToString(format, CultureInfo.InvariantCulture) : $"{arg}";
    }
}
