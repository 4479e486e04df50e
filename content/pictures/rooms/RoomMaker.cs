using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>A maker of the pictures "rooms/name.png": the backdrop and the furniture of one screen between runs.</summary>
abstract class RoomMaker : PictureMaker
{
    protected const int ScreenWidth = 1080;

    const int InkRoom = 16;

    protected sealed override IEnumerable<string> OwnInputs =>
        ["pictures/rooms/RoomMaker.cs", $"pictures/rooms/{GetType().Name}.cs", "pictures/figures", "pictures/places"];

    /// <summary>As wide as the screen.</summary>
    protected static Recipe Backdrop(string name, int height, Action<SKCanvas> draw) => new($"rooms/{name}.png", ScreenWidth, height, draw);

    /// <inheritdoc cref="Recipe.Standing"/>
    protected static Recipe Standing(string name, int width, int height, int below, Action<SKCanvas> draw) =>
        Recipe.Standing($"rooms/{name}.png", width, height, below, draw);

    /// <summary>A body with ink and shadow hanging over. Sharpness is for what is also shown larger.</summary>
    protected static Recipe Body(string name, int width, int height, Action<SKCanvas, SKRect> draw, int sharpness = 1) =>
        new($"rooms/{name}.png", (width + 2 * InkRoom) * sharpness, (height + 2 * InkRoom) * sharpness,
            c => c.At(0, 0, c => draw(c, SKRect.Create(InkRoom, InkRoom, width, height)), sharpness))
        {
            Overhang = InkRoom * sharpness,
        };

    /// <summary>A body cut in nine; so much at each side never stretches.</summary>
    protected static Recipe Sliced(string name, int width, int height, int corner, Action<SKCanvas, SKRect> draw) =>
        Body(name, width, height, draw).Sliced(corner);

    protected static void Wash(SKCanvas c, float top, float bottom, params SKColor[] colours)
    {
        using var wash = Draw.Down(top, bottom, colours);
        c.DrawRect(0, top, ScreenWidth, bottom - top, wash);
    }

    /// <summary>Draws the left half of a room, and its mirror image on the right.</summary>
    protected static void LeftAndRight(SKCanvas c, Action<SKCanvas> left)
    {
        left(c);
        c.At(ScreenWidth, 0, left, mirror: true);
    }

    /// <summary>A four-pointed glint without ink.</summary>
    protected static void Twinkle(SKCanvas c, float x, float y, float radius, SKColor colour) =>
        c.At(x, y, c => c.Area("M0 -10 Q1.5 -1.5 10 0 Q1.5 1.5 0 10 Q-1.5 1.5 -10 0 Q-1.5 -1.5 0 -10Z", colour), radius / 10);

    /// <summary>Scallops of cloth with a golden hem, along the top of the screen.</summary>
    protected static void Valance(SKCanvas c, SKColor cloth, int depth)
    {
        static string Scallops(int y) => $"M0 {y}" + string.Concat(Enumerable.Repeat(" q90 76 180 0", 6));

        c.Marked(Brush.Outline($"{Scallops(depth - 36)} h20 V-20 H-20 V{depth - 36}Z"), cloth, () =>
        {
            c.Line(Scallops(depth - 44), Tone.Gold, 14);
            c.Line(Scallops(depth - 86), cloth.Dark(.25f), 6);
            c.Line(Scallops(depth - 126), cloth.Dark(.25f), 6);
        }, relief: 0);
    }

    /// <summary>A curtain at the left edge, gathered by a golden cord at two thirds of its height.</summary>
    protected static void Drape(SKCanvas c, SKColor cloth, int width, int height)
    {
        var cord = height * 2 / 3;
        string Fall(int top) => $"M{top} -20 Q{top} {cord * 2 / 3} {top / 4} {cord} Q{top / 2} {(cord + height) / 2} {top / 2} {height}";

        c.Marked(Brush.Outline($"{Fall(width)} H-20 V-20Z"), cloth, () =>
        {
            foreach (var fold in (int[])[width / 4, width / 2, width * 3 / 4])
            {
                c.Line(Fall(fold), cloth.Dark(.28f), 12);
                c.Line(Fall(fold + 22), cloth.Light(.14f), 6);
            }
        });
        c.Rod($"M-10 {cord - 14} Q{width / 8} {cord + 14} {width / 4 + 4} {cord}", Tone.Gold, 14);
    }

    /// <summary>A dashed outline on paper, for what is still to come.</summary>
    protected static void EmptyPlace(SKCanvas c, SKRect body)
    {
        c.FillBox(body.Grow(-4), 24, Tone.Sand.Fade(.45f));
        using var dashes = Draw.Pen(Tone.Leather.Fade(.5f), 4);
        dashes.PathEffect = SKPathEffect.CreateDash([14, 14], 0);
        c.DrawRoundRect(body.Grow(-4), 24, 24, dashes);
    }

    /// <summary>A board with its grain.</summary>
    protected static void Plank(SKCanvas c, SKRect box, SKColor wood, float radius = 8)
    {
        using var board = Draw.Round(box, radius);
        c.Solid(board, wood, 6, 6);
        c.Grain(board, .003f, .06f, Tone.Hide, .8f);
    }
}
