/*
 * Makes two speechless bubbles and a sign for a lost signal. The bubbles are stacks of filled
 * boxes, each covering the middle of the last, so that shadow, ink and rim stay visible around the
 * ground.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>What lies above every screen. It has a rim of its own, as the ground may be of any colour.</summary>
sealed class NotificationMaker : KitMaker
{
    const int BubbleRadius = 44;

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Bubble("bubble-dark", Tone.Deep, Tone.Wood),
        Bubble("bubble-light", Tone.Parchment, Tone.Gold),
        Whole("no-signal", 112, 112, NoSignal, InkRoom),
    ];

    static Recipe Bubble(string name, SKColor ground, SKColor rim) => Sliced(name, 160, 92, BubbleRadius, (canvas, body) =>
    {
        // Radius and box grow by the same 5, which keeps the curves parallel.
        canvas.FillBox(body.Grow(5).Shift(0, 7), BubbleRadius + 5, Tone.Dusk.Fade(.3f));
        canvas.FillBox(body.Grow(5), BubbleRadius + 5, Tone.Ink);
        canvas.FillBox(body, BubbleRadius, rim);
        canvas.FillBox(body.Grow(-4), BubbleRadius - 4, ground);
    });

    static void NoSignal(SKCanvas canvas, SKRect body)
    {
        canvas.SolidBox(body, body.Width / 2, Tone.Red);
        var (x, y) = (body.MidX, body.MidY + 26);
        using var pen = Draw.Pen(Tone.White, 10);
        // Growing an empty rectangle at the centre gives the square around each circle. From -132
        // the sweep of 84 ends at -48, so the arcs are centred on -90, straight up.
        foreach (var radius in (float[])[26, 48]) canvas.DrawArc(new SKRect(x, y, x, y).Grow(radius), -132, 84, useCenter: false, pen);
        canvas.FillShape(Draw.Oval(x, y - 2, 9, 9), Tone.White);
    }
}
