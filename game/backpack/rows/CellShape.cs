using System.Globalization;

namespace ScriptsGame.Util;

/// <summary>A set of cells as the tables write it: "0,0|1,0|1,-1".</summary>
static class CellShape
{
    /// <summary>
    /// Fills the list with a shape's cells, or without a shape the rectangle's, column by column. They count from the top left cell,
    /// x to the right and y as 0, -1, -2 downwards, also after the clockwise turn.
    /// </summary>
    public static void Fill(List<Vector2> cells, int width, int height, string? shape, float angle)
    {
        cells.Clear();
        if (string.IsNullOrEmpty(shape))
        {
            for (var x = 0; x < width; x++)
                for (var y = 0; y > -height; y--) cells.Add(new(x, y));
        }
        else
        {
            foreach (var entry in shape.AsSpan().Split('|')) cells.Add(ParseCell(shape.AsSpan(entry)));
        }
        if (angle != 0) TurnClockwise(cells, angle);
    }

    // On spans, so that asking during a drag allocates nothing. An empty number is 0, and whatever follows y is ignored.
    static Vector2 ParseCell(ReadOnlySpan<char> text)
    {
        Span<Range> parts = stackalloc Range[3];
        if (text.Split(parts, ',') < 2) throw new FormatException($"\"{text}\" is no cell: a cell is written as x,y.");
        return new(Number(text[parts[0]]), Number(text[parts[1]]));

        static int Number(ReadOnlySpan<char> digits) => digits.IsEmpty ? 0 : int.Parse(digits, CultureInfo.InvariantCulture);
    }

    static void TurnClockwise(List<Vector2> cells, float angle)
    {
        // Exact for quarter turns, so that cells stay whole numbers.
        var (sin, cos) = float.SinCosPi(-angle / 180);
        var topLeft = new Vector2(float.MaxValue, float.MinValue);
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i] = new(cos * cells[i].X - sin * cells[i].Y, sin * cells[i].X + cos * cells[i].Y);
            topLeft = new(Math.Min(topLeft.X, cells[i].X), Math.Max(topLeft.Y, cells[i].Y));
        }
        for (var i = 0; i < cells.Count; i++) cells[i] -= topLeft;
    }
}
