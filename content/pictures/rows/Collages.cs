using System.Globalization;
using SkiaSharp;

namespace Pip.Content;

/// <summary>Draws something as large as fits the box.</summary>
delegate void FittedDrawing(SKCanvas canvas, SKRect box, float ink);

/// <summary>
/// A book of pictures that are laid together from those of <see cref="Pictures.Book"/>. A line is "name: part, part, …", back to front.
/// A part is "picture x y size" or "picture x y size angle": its middle and size in percent of the box, its angle clockwise.
/// </summary>
sealed class Collages
{
    readonly Dictionary<string, Part[]> partsByName = [];
    readonly string file;
    readonly IReadOnlyDictionary<string, FittedDrawing> drawings;

    /// <summary>Beside the book's pictures, a part can be one of these drawings.</summary>
    public Collages(ContentFolder content, string file, IReadOnlyDictionary<string, FittedDrawing>? drawings = null)
    {
        this.file = file;
        this.drawings = drawings ?? new Dictionary<string, FittedDrawing>();
        foreach (var line in content.ReadText(file).Split('\n').Where(line => !line.StartsWith('#')))
            if (line.Split(':', 2) is [var name, var parts]) partsByName[name] = [.. parts.Split(',').Select(Parse)];
    }

    public IEnumerable<string> Names => partsByName.Keys;

    /// <summary>Stops the build with file, row and field unless the field names something that can be drawn.</summary>
    public void Require(KeyAbleConf row, string field, string name)
    {
        if (!partsByName.ContainsKey(name) && !CanBePart(name))
            throw new ContentException($"{TableFiles.PlaceOf(row, field)}: \"{name}\" is no picture of the book or of {file}");
    }

    /// <summary>Draws a collage; a name without a line is the plain picture of that name, filling the box.</summary>
    public void Draw(SKCanvas canvas, string name, SKRect box, float ink)
    {
        foreach (var part in partsByName.GetValueOrDefault(name) ?? [new Part(name, 50, 50, 100, 0)])
        {
            var size = new SKSize(box.Width * part.Size / 100, box.Height * part.Size / 100);
            var middle = new SKPoint(box.Left + box.Width * part.X / 100, box.Top + box.Height * part.Y / 100);
            var place = SKRect.Create(middle - new SKSize(size.Width / 2, size.Height / 2), size);
            if (drawings.TryGetValue(part.Picture, out var draw)) draw(canvas, place, ink);
            else canvas.Picture(part.Picture, place, ink, part.Angle);
        }
    }

    bool CanBePart(string name) => drawings.ContainsKey(name) || Pictures.Book.ContainsKey(name);

    Part Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is not (4 or 5)) throw Fault();
        if (!CanBePart(words[0])) throw new ContentException($"{file}: \"{words[0]}\" is no picture of the book");
        return new Part(words[0], Number(1), Number(2), Number(3), words.Length == 5 ? Number(4) : 0);

        float Number(int index) => float.TryParse(words[index], CultureInfo.InvariantCulture, out var number) ? number : throw Fault();
        ContentException Fault() => new($"{file}: \"{text.Trim()}\" is not \"picture x y size angle\"");
    }

    sealed record Part(string Picture, float X, float Y, float Size, float Angle);
}
