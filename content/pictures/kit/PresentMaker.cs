using SkiaSharp;

namespace Pip.Content;

/// <summary>What items are shown with: the box that a new one comes in, and the light behind each kind of quality.</summary>
sealed class PresentMaker : KitMaker
{
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Whole("present", 420, 420, (canvas, body) => canvas.Picture("gift-box", body.Grow(-6), ink: 10)),
        Aura("plain", Tone.White),
        Aura("epic", Tone.Quality((int)BackpackItemQuality.Epic).Light(.3f)),
        Aura("legendary", Tone.Gold),
    ];

    static Recipe Aura(string name, SKColor colour) =>
        Whole($"aura-{name}", 190, 190, (canvas, body) => canvas.Glow(body.MidX, body.MidY, radius: 150, colour), overhang: 56);
}
