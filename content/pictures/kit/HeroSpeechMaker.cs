using SkiaSharp;

namespace Pip.Content;

/// <summary>The bubble of what the hero says in the camp. Its tail hangs out to the left.</summary>
sealed class HeroSpeechMaker : KitMaker
{
    const int Tail = 38;

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) => [Whole("hero-speech", 350, 84, Bubble, Tail + InkRoom)];

    static void Bubble(SKCanvas canvas, SKRect body)
    {
        using var box = Draw.Round(body, 38);
        using var tail = Draw.Poly(5, body.Left + 10, body.MidY - 10, body.Left + 32, body.MidY + 30, body.Left - Tail, body.MidY + Tail);
        using var both = box.Op(tail, SKPathOp.Union)!;
        canvas.Solid(both, Tone.White, 6, 5);
    }
}
