using System.Globalization;

namespace ScriptsGame.Util;

public static partial class BackpackItemConfUtil
{
    /// <summary>The one star of every playing card.</summary>
    public const string PLAYINGCARD_STAR = "0,1";

    /// <summary>The width in cells. Gems, cards and potions are one cell wide, whatever their rows say.</summary>
    public static int GetSpriteWidth(BackpackItemConf item) =>
        IsGemStone(item) || IsPlayingCard(item) || IsPotion(item) ? 1 : item.SpriteWidth;

    /// <summary>The height in cells. Gems are one cell high, cards and potions two, whatever their rows say.</summary>
    public static int GetSpriteHeight(BackpackItemConf item)
    {
        if (IsGemStone(item)) return 1;
        return IsPlayingCard(item) || IsPotion(item) ? 2 : item.SpriteHeight;
    }

    /// <summary>How many cells the item covers.</summary>
    public static int CalculateItemTakeUpTotalGeZi(int itemId)
    {
        var item = RowOf(itemId);
        return item.SpriteTakeUpXYs == "" ? GetSpriteWidth(item) * GetSpriteHeight(item) : item.SpriteTakeUpXYs.Count('|') + 1;
    }

    /// <summary>The cells where the item can light stars, written like <see cref="BackpackItemConf.SpriteStarXYs"/>.</summary>
    public static string GetItemSpriteStarXYs(int itemId)
    {
        var item = RowOf(itemId);
        return IsPlayingCard(item) ? PLAYINGCARD_STAR : item.SpriteStarXYs;
    }

    /// <summary>Fills the list with the cells that the item covers when it is turned clockwise by the angle.</summary>
    public static void CalculateItemTakeUpGeZiXYList(List<Vector2> cells, BackpackItemConf item, float angle) =>
        CalculateItemTakeUpGeZiXYList(cells, GetSpriteWidth(item), GetSpriteHeight(item), item.SpriteTakeUpXYs, angle);

    /// <summary>
    /// Fills the list with a shape's cells, or without a shape the rectangle's, column by column. They count from the top left cell,
    /// x to the right and y as 0, -1, -2 downwards, also after the clockwise turn.
    /// </summary>
    public static void CalculateItemTakeUpGeZiXYList(List<Vector2> cells, int width, int height, string? takeUpXYs, float angle)
    {
        cells.Clear();
        if (string.IsNullOrEmpty(takeUpXYs))
        {
            for (var x = 0; x < width; x++)
                for (var y = 0; y > -height; y--) cells.Add(new(x, y));
        }
        else
        {
            foreach (var entry in takeUpXYs.AsSpan().Split('|')) cells.Add(ParseCell(takeUpXYs.AsSpan(entry)));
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
