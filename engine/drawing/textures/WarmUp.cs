using System.Diagnostics;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>
/// Does ahead, a little in each frame and unseen, what would make a screen's first frame late: compiling the graphics card's programs,
/// opening the plain font, reading the sheets and the templates that are expected, and bringing loaded pictures to the card.
/// </summary>
sealed class WarmUp
{
    const double MillisecondsForPictures = .5;

    // Their files take up tens of megabytes, which the collector by itself would leave there for minutes.
    const int PicturesToTidyUpAfter = 100;

    static readonly Rect Corner = new(0, 0, 64, 64);

    readonly Queue<Action<SkiaPainter>> steps = [];
    readonly HashSet<Bundle> searched = [];
    readonly LoadQueue loads = World.Current.LoadQueue = new LoadQueue();
    int picturesSinceTidying;

    public WarmUp()
    {
        var dot = new Sprite(Corner.Size, static canvas => canvas.Clear(SKColors.White));
        steps.Enqueue(static painter => painter.Blur(new Rect(default, Screen.Size), Backdrop.UsualBlur * Screen.PixelsPerCanvasUnit));
        steps.Enqueue(WriteSentence);
        steps.Enqueue(static painter => Touch(painter, Font.Default?.DigitSheet.Picture, Material.Normal));
        steps.Enqueue(painter =>
        {
            painter.BeginWhole(.5f);
            Touch(painter, dot, Material.Normal);
            painter.EndWhole();
        });
        foreach (var material in Enum.GetValues<Material>())
        {
            steps.Enqueue(painter => Touch(painter, dot, material));
            steps.Enqueue(painter => painter.FillRect(Corner, Color.White, material));
        }
    }

    public bool IsDone => steps.Count == 0 && loads.Count == 0 && World.Current.ExpectedAssets.Count == 0;

    /// <summary>Draws on the surface, so the frame must be drawn over it. Answers whether it drew.</summary>
    public bool Step(SkiaPainter painter)
    {
        FindSheets();
        if (steps.TryDequeue(out var step))
        {
            step(painter);
            return true;
        }

        if (World.Current.ExpectedAssets.TryDequeue(out var path)) (Bundle.Holding(path)?.Load(path) as SceneObject)?.PrepareCopies(1);
        else PreparePictures(painter);
        return false;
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

    void PreparePictures(SkiaPainter painter)
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsForPictures && loads.TakeDecoded() is { } picture)
        {
            painter.Prepare(picture);
            picturesSinceTidying++;
        }
        if (picturesSinceTidying < PicturesToTidyUpAfter || !IsDone) return;
        picturesSinceTidying = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    void FindSheets()
    {
        searched.RemoveWhere(static bundle => bundle.IsUnloaded);
        var open = World.Current.OpenBundles;
        for (var i = 0; i < open.Count; i++)
        {
            if (!searched.Add(open[i])) continue;
            foreach (var name in open[i].AssetNames.Where(Sprite.IsSheetPath)) World.Current.ExpectedAssets.Enqueue(name);
        }
    }
}
