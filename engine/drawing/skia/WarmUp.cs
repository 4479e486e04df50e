using SkiaSharp;

namespace Pip.Engine;

/// <summary>
/// Does ahead, a little in each frame and unseen, what would make the first window or the first battle stutter:
/// compiling the graphics card's programs, opening the plain font, and bringing the sheets to the card.
/// </summary>
sealed class WarmUp
{
    static readonly Rect Corner = new(0, 0, 64, 64);

    readonly Queue<Action<IPainter>> steps = [];
    readonly List<Sprite> sheets = [];
    readonly HashSet<Bundle> searched = [];

    public WarmUp()
    {
        var dot = new Sprite(Corner.Size, static canvas => canvas.Clear(SKColors.White));
        steps.Enqueue(static painter => painter.Blur(new Rect(default, Screen.Size), Backdrop.UsualBlur * Screen.PixelsPerCanvasUnit));
        steps.Enqueue(WriteSentence);
        steps.Enqueue(static painter => Touch(painter, Font.Default?.DigitSheet.Picture, Material.Normal));
        foreach (var material in Enum.GetValues<Material>())
        {
            steps.Enqueue(painter => Touch(painter, dot, material));
            steps.Enqueue(painter => painter.FillRect(Corner, Color.White, material));
        }
    }

    /// <summary>Draws on the surface, so the frame must be drawn over it. Answers whether it drew.</summary>
    public bool Step(IPainter painter)
    {
        World.Current.EarlyPictures ??= new EarlyPictures();
        FindSheets();
        if (steps.TryDequeue(out var step))
        {
            step(painter);
            return true;
        }
        var ready = sheets.FindIndex(static sheet => sheet.Decoding is not { IsCompleted: false });
        if (ready < 0) return false;
        Touch(painter, sheets[ready], Material.Normal);
        sheets.RemoveAt(ready);
        return true;
    }

    static void Touch(IPainter painter, Sprite? picture, Material material)
    {
        if (picture is { IsDestroyed: false }) painter.DrawPart(picture, new Rect(default, picture.Size), Corner, Color.White, material);
    }

    static void WriteSentence(IPainter painter)
    {
        var room = new Vector2(float.PositiveInfinity);
        var content = new TextContent("A 字", Font.Default, FontFace.Plain, RichText: true, []);
        var block = new TextBlock().Set(content, new TextFrame(36, 1, 0, room.X, room));
        painter.DrawText(block, Corner.Center, new TextInk(Color.White, null, Color.Clear, 0, 0), 1, Material.Normal);
    }

    void FindSheets()
    {
        searched.RemoveWhere(static bundle => bundle.IsUnloaded);
        var open = World.Current.OpenBundles;
        for (var i = 0; i < open.Count; i++)
            if (searched.Add(open[i])) FindSheetsIn(open[i]);
    }

    void FindSheetsIn(Bundle bundle)
    {
        foreach (var name in bundle.AssetNames.Where(Sprite.IsSheetPath))
        {
            if (bundle.Load(name) is not Sprite { Texture: null } sheet) continue;
            sheet.DecodeAhead();
            sheets.Add(sheet);
        }
    }
}
