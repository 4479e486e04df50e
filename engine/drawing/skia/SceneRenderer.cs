using SkiaSharp;

namespace Pip.Engine;

/// <summary>Draws the running world.</summary>
/// <param name="context">The graphics card that the surfaces live on; none draws on the processor.</param>
public sealed class SceneRenderer(GRContext? context = null) : IDisposable
{
    /// <summary>What shows where nothing is drawn.</summary>
    public static readonly Color Background = Color.Parse("#1B1430");

    readonly SkiaPainter painter = new(context);
    WarmUp? warmUp;
    DrawScope? whole;

    /// <summary>How often Skia has been asked to draw, in all frames so far.</summary>
    public long DrawCalls => painter.DrawCalls;

    /// <summary>How many pictures and texts have been turned into textures so far.</summary>
    public long TexturesMade => painter.Textures.Made;

    /// <summary>The bytes that painted texts take up.</summary>
    public long TextBytes => painter.Textures.BytesOf(pictures: false);

    /// <summary>The bytes that pictures take up.</summary>
    public long PictureBytes => painter.Textures.BytesOf(pictures: true);

    /// <summary><see cref="WarmUp"/> has nothing left to do, until something new is loaded or expected.</summary>
    public bool IsWarm => warmUp is { IsDone: true };

    /// <summary>The world as it stands, at the size of <see cref="Screen"/>. It needs no window and no graphics card.</summary>
    public static SKBitmap Snapshot()
    {
        var bitmap = new SKBitmap((int)Screen.Width, (int)Screen.Height);
        using var surface = SKSurface.Create(bitmap.Info, bitmap.GetPixels());
        using var renderer = new SceneRenderer();
        renderer.Draw(surface, Vector2.Zero);
        return bitmap;
    }

    /// <summary>Draws the screen with its upper left corner at a pixel of the surface.</summary>
    public void Draw(SKSurface surface, Vector2 topLeft)
    {
        var screenToSurface = new Matrix3x2(1, 0, 0, -1, topLeft.X, topLeft.Y + Screen.Height);
        painter.Begin(surface);
        painter.Clip(new Rect(topLeft, Screen.Size));
        surface.Canvas.Clear(Background.ToSkia());

        var entries = DrawOrder.Current.RefreshUncovered();
        if (DrawOrder.Current.HasNewLabels) BeginNewTexts(entries, screenToSurface);
        for (var next = 0; next < entries.Length;)
        {
            try
            {
                DrawFrom(ref next, entries, screenToSurface);
            }
            catch (Exception failure)
            {
                // Left on, it would fail and be logged in every frame.
                var culprit = entries[next++].Component;
                culprit.Enabled = false;
                EngineLog.Exception(failure, $"Drawing {culprit.GetType().Name} on {culprit.SceneObject.Path}");
            }
        }
        Enter(newWhole: null);
        painter.End();
    }

    /// <summary>For a window, before each <see cref="Draw"/> but the first: does a little of what would later make a frame late.</summary>
    public void WarmUp(SKSurface surface, Vector2 topLeft)
    {
        painter.Begin(surface);
        painter.Clip(new Rect(topLeft, Screen.Size));
        (painter.ToSurface, painter.Alpha) = (new Matrix3x2(1, 0, 0, -1, topLeft.X, topLeft.Y + Screen.Height), 1);
        var hasDrawn = (warmUp ??= new WarmUp()).Step(painter);
        painter.End();

        // Or Skia would drop what the frame is about to clear away.
        if (hasDrawn) context?.Flush();
    }

    public void Dispose() => painter.Dispose();

    /// <summary>A new screen's texts take longer to paint than all its frame, so workers paint them side by side.</summary>
    void BeginNewTexts(ReadOnlySpan<DrawEntry> entries, in Matrix3x2 screenToSurface)
    {
        DrawOrder.Current.HasNewLabels = false;
        List<Task> paintings = [];
        foreach (ref readonly var entry in entries)
        {
            if (entry.IsImage || entry.Visual is not Label { Text.Length: > 0 } label) continue;
            var toScreen = entry.Scope.ToScreen(entry.Transform);
            if (label.TextRect.Transformed(toScreen).Overlaps(entry.Scope.Clip)
                && SkiaPainter.PlanText(label.Block, label.Ink, toScreen * screenToSurface) is { } painting)
                paintings.Add(painting);
        }

        // One worker wakes the others: each waking takes its time, and the woken one may take this thread's processor.
        if (paintings.Count > 0) Task.Run(() => paintings.ForEach(static painting => painting.Start()));
    }

    void DrawFrom(ref int next, ReadOnlySpan<DrawEntry> entries, in Matrix3x2 screenToSurface)
    {
        DrawScope? scope = null;
        var worldToSurface = Matrix4x4.Identity;
        for (; next < entries.Length; next++)
        {
            if (next + Prefetch.Distance < entries.Length)
            {
                Prefetch.Object(entries[next + Prefetch.Distance].Component);
                Prefetch.Transform(entries[next + Prefetch.Distance].Transform);
            }
            ref readonly var entry = ref entries[next];
            if (entry.Visual is not { } visual || entry.Scope.Alpha <= 0) continue;
            if (entry.Scope != scope)
            {
                scope = entry.Scope;
                worldToSurface = scope.WorldToScreen * new Matrix4x4(screenToSurface);
                Enter(scope, screenToSurface);
            }

            // A backdrop blurs even without a shade.
            if (visual.Alpha <= 0 && visual is not Backdrop) continue;
            var space = visual.IsDrawnInView ? scope.Camera.Transform : entry.Transform;
            painter.ToSurface = Projection.Flatten(space.LocalToWorld, worldToSurface);
            visual.Draw(painter);
        }
    }

    void Enter(DrawScope? newWhole)
    {
        if (whole != null) painter.EndWhole();
        whole = newWhole;
        if (whole != null) painter.BeginWhole(whole.Alpha);
    }

    void Enter(DrawScope scope, in Matrix3x2 screenToSurface)
    {
        if (scope.Whole != whole) Enter(scope.Whole);
        painter.Alpha = scope.Alpha / (whole?.Alpha ?? 1);
        painter.Clip(scope.Clip.Transformed(screenToSurface));
        if (scope.Mask is not { } mask) return;
        painter.ToSurface = screenToSurface;
        painter.BeginCut(mask.Rect, scope.ToScreen(mask.Transform));
    }
}
