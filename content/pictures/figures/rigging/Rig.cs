using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A drawing cut into parts that can move, from the back to the front. All are drawn where they lie at rest.</summary>
sealed class Rig
{
    readonly List<Part> parts = [];

    public IReadOnlyList<Part> Parts => parts;

    public void Add(string name, float pivotX, float pivotY, Action<SKCanvas>? paint) =>
        parts.Add(new Part(name, new SKPoint(pivotX, pivotY), paint));

    public void Body(Action<SKCanvas> paint) => Add(Joint.Body, 0, 0, paint);

    public void Head(float neckY, Action<SKCanvas> paint) => Add(Joint.Head, 0, neckY, paint);

    /// <summary>Eyes that blink. Those that only glow in a dark socket need no drawing for when they are shut.</summary>
    public void Eyes(float y, Action<SKCanvas> open, Action<SKCanvas>? shut = null)
    {
        if (shut != null) parts.Add(new Part(Joint.ShutEyes, new SKPoint(0, y), shut, Hidden: true));
        Add(Joint.Eyes, 0, y, open);
    }

    public void Hat(float y, Action<SKCanvas> paint) => Add(Joint.Hat, 0, y, paint);

    /// <summary>Where blows land on a large figure: below its face, which they would hide. Others are hit in the middle.</summary>
    public void Chest(float y) => Add(Joint.Chest, 0, y, null);

    /// <summary>Both feet from a drawing of the right one.</summary>
    public void Feet(float x, Action<SKCanvas> paint) => Pair(Joint.LeftFoot, Joint.RightFoot, x, 0, paint, paint);

    public void Wings(float x, float y, Action<SKCanvas> paint) => Pair(Joint.LeftWing, Joint.RightWing, x, y, paint, paint);

    /// <summary>Both arms, each drawn as if it were on the right. The right one strikes.</summary>
    public void Arms(float x, float y, Action<SKCanvas> right, Action<SKCanvas>? left = null) =>
        Pair(Joint.LeftArm, Joint.RightArm, x, y, left ?? right, right);

    /// <summary>Draws more on the part that was added last.</summary>
    public void PaintOnLast(Action<SKCanvas> paint) => parts[^1] = parts[^1] with { Paint = parts[^1].Paint + paint };

    public void Paint(SKCanvas c)
    {
        foreach (var part in parts.Where(part => !part.Hidden)) part.Paint?.Invoke(c);
    }

    /// <summary>The pixels that a drawing touches, with a clear margin round them.</summary>
    public static SKRectI BoundsOf(Action<SKCanvas> paint, int margin)
    {
        using var recorder = new SKPictureRecorder();
        paint(recorder.BeginRecording(new SKRect(-2000, -2000, 2000, 2000), useRTree: true));
        using var recording = recorder.EndRecording();

        // A recording's own bounds are generous, above all round what is turned, so the pixels inside them decide.
        var roomy = SKRectI.Ceiling(recording.CullRect, outwards: true);
        using var mask = new SKBitmap(roomy.Width, roomy.Height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(mask);
        canvas.Clear();
        canvas.DrawPicture(recording, -roomy.Left, -roomy.Top);
        int left = roomy.Width, right = 0, top = roomy.Height, bottom = 0;
        for (var y = 0; y < roomy.Height; y++)
        {
            var row = mask.GetPixelSpan().Slice(y * mask.RowBytes, roomy.Width);
            if (!row.ContainsAnyExcept((byte)0)) continue;
            (left, right) = (Math.Min(left, row.IndexOfAnyExcept((byte)0)), Math.Max(right, row.LastIndexOfAnyExcept((byte)0) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        return SKRectI.Create(roomy.Left + left - margin, roomy.Top + top - margin, right - left + 2 * margin, bottom - top + 2 * margin);
    }

    void Pair(string leftName, string rightName, float x, float y, Action<SKCanvas> left, Action<SKCanvas> right)
    {
        Add(leftName, -x, y, c => c.At(0, 0, left, mirror: true));
        Add(rightName, x, y, right);
    }

    public sealed record Part(string Name, SKPoint Pivot, Action<SKCanvas>? Paint, bool Hidden = false);
}
